using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

sealed class FinishLocalMultiplayerScript(MatchBook book, MatchScores scores, ContentFiles content)
    : FinishMatch<FinishLocalMultiplayer>(book, scores, content);
