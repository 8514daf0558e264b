using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Who has left his last match loses his run of wins.</summary>
sealed class StartQuickmatchScript(MatchBook book, Referee referee) : Script<StartQuickmatch, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, StartQuickmatch request)
    {
        var left = await book.Begin(player, request, request.LastMatchWasRanked == true);
        Referee.Open(player, await referee.FindNew(player) is { IsRated: false } met ? met : null);
        return MatchAnswer.Of(player) with { ResetStreak = left is { Rated: null } ? true : null };
    }
}
