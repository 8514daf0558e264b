using Brinewake.Server.Content;
using Brinewake.Server.Players;

namespace Brinewake.Server.Matches;

sealed class FinishSingleplayerScript(MatchBook book, MatchScores scores, ContentFiles content)
    : FinishMatch<FinishSingleplayer>(book, scores, content)
{
    readonly MatchScores scores = scores;

    protected override async Task<MovedBoards?> Count(Player player, FinishSingleplayer match) => await scores.AddComputer(player, match.Score);
}
