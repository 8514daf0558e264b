using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

sealed class FinishQuickmatchScript(MatchBook book, MatchScores scores) : Script<FinishQuickmatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, FinishQuickmatch match)
    {
        var open = await book.EndPlayed(player, match, isRated: false);
        var (kind, isQualified) = book.Finish(player, open, match.Ranked > 0);
        if (kind == QuickKind.Ranked)
            await RankedGames.Note(player, match);
        var moved = kind == QuickKind.Doubtful ? null : await scores.AddQuick(player, match.Score, kind);
        var running = await scores.TellCompetitions(player);
        return MatchAnswer.Of(player) with
        {
            IsQualified = isQualified ? true : null,
            LbRetval = moved,
            LbInfo = running,
            QmWeeklyRank = running.WeeklyQm.LeaderboardEnrollment?.TRank,
        };
    }
}
