using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>A match that needs no beginning: against the computer, or between people who know each other.</summary>
// Waits for leaderboards: those against the computer count for the week
abstract class FinishMatch<TMatch>(MatchBook book, ContentFiles content) : Script<TMatch, MatchAnswer>
    where TMatch : FinishedMatch, ICall<MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, TMatch match)
    {
        book.Examine(match);
        await MatchBook.Keep(player, match);
        await player.TakeFinds(match, content);
        return Tell(player);
    }

    internal override string Repeat(Player player) => Forms.Write(Tell(player));

    static MatchAnswer Tell(Player player) => MatchAnswer.Of(player) with { LbInfo = RunningCompetitions.At(player.Now) };
}
