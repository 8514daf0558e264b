using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishSingleplayer(MatchBook book, ContentFiles content) : FinishMatch("ChampionshipFinishSingleplayer", book, content);
