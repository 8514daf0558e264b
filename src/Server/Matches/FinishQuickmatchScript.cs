using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

// Waits for leaderboards: the score of the week, and the player's place in it
sealed class FinishQuickmatchScript(MatchBook book) : Script<FinishQuickmatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, FinishQuickmatch match)
    {
        book.Examine(match);
        await MatchBook.Keep(player, match);
        var open = await book.End(player, match, isRated: false);
        var isQualified = book.Finish(player, open, match.Ranked > 0);
        return MatchAnswer.Of(player) with { IsQualified = isQualified ? true : null, LbInfo = RunningCompetitions.At(player.Now) };
    }
}
