using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishLocalMultiplayerScript(MatchBook book, ContentFiles content) : FinishMatch<FinishLocalMultiplayer>(book, content);
