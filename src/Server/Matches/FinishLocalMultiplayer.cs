using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishLocalMultiplayer(MatchBook book, ContentFiles content) : FinishMatch("FinishLocalMultiplayer", book, content);
