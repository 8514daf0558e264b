using Brinewake.Server.Boards;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Settles a rated match to which the player cannot return, or does not want to. Why, his game says; who has left, the room.</summary>
sealed class CheckUnfinishedRatedMatchScript(MatchBook book) : Script<CheckUnfinishedRatedMatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, CheckUnfinishedRatedMatch request)
    {
        await player.DescribeAnew(Descriptions.Rated, request.LeaderboardData ?? []);
        var (hasLeft, result) = player.Record.OpenMatch is { Rated: not null } open && open.HasBegunWith(request.Begun)
            ? await book.Settle(player, open) : default;
        return MatchAnswer.Of(player) with
        {
            ShowWindow = hasLeft ? true : null,
            ResetRunningStreak = hasLeft || result == 0 ? true : null,
            Result = result,
        };
    }
}
