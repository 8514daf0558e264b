using Brinewake.Server.Boards;
using Brinewake.Server.Friends;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

sealed class SurrenderRatedMatchScript(MatchBook book, RatedBook ratings) : Script<SurrenderRatedMatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, SurrenderRatedMatch request)
    {
        await player.DescribeAnew(Descriptions.Rated, request.LeaderboardData ?? []);
        var open = await book.End(player, request, isRated: true);
        await SelfPortraits.Keep(player, request.Friendsummary);
        if (await book.IsOff(player, open))
            MatchBook.TakeOff(player, open); // his opponent has gone before
        else
            await ratings.Count(player, open, 0, new Record { ["info"] = "surrendered" });
        return MatchAnswer.Of(player);
    }
}
