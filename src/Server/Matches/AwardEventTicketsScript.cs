using Brinewake.Server.Content;
using Brinewake.Server.Economy;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Gives the first tickets to whom a match has just lifted to the rank for rated matches.</summary>
sealed class AwardEventTicketsScript(ContentFiles content) : Script<AwardEventTickets, MatchAnswer>
{
    /// <summary>The match may be known here only in a moment, so the player may be ahead by what one can bring.</summary>
    const int MostOfMatch = 10_000;

    protected override async Task<MatchAnswer> Run(Player player, AwardEventTickets request)
    {
        await player.TakeFinds(request, content);
        var experience = Math.Min(request.Xp, await player.ReadExperience(content) + MostOfMatch);
        var amount = MatchRules.Of(content).Tickets.Amount;
        var isAwarded = RankTable.Of(experience) >= new RatedEvent(content).RequiredRank
            && player.EarnOnce("event tickets", CurrencyId.BattleRatedGameTickets, amount);
        return MatchAnswer.Of(player) with { DailyGifts = isAwarded ? new DailyTickets(amount) : null };
    }
}
