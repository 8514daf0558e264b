using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Gives the tickets of the day to whoever was signed in already when it began.</summary>
sealed class ClaimEventTicketsScript(ContentFiles content) : Script<ClaimEventTickets, MatchAnswer>
{
    protected override async Task<MatchAnswer> Run(Player player, ClaimEventTickets request)
    {
        new RatedCalendar(content).Advance(player.Record, player.Now); // a season may begin with that day
        var gift = await new RatedEvent(content).GiveTickets(player);
        return MatchAnswer.Of(player) with { DailyGifts = gift };
    }
}
