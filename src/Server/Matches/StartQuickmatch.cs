using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Who has left his last match loses his run of wins.</summary>
sealed class StartQuickmatch(MatchBook book, Referee referee) : NamedScript<StartQuickmatch.Request, MatchAnswer>("ChampionshipStartQuickmatch")
{
    public sealed record Request(bool LastMatchWasRanked = false) : Finds;

    protected override async Task<MatchAnswer> Run(Player player, Request request)
    {
        var left = await book.Begin(player, request, request.LastMatchWasRanked);
        Referee.Open(player, await referee.FindNew(player));
        return MatchAnswer.Of(player) with { ResetStreak = left is { Rated: null } ? true : null };
    }
}
