using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishSingleplayerScript(MatchBook book, ContentFiles content) : FinishMatch<FinishSingleplayer>(book, content);
