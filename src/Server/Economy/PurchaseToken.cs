using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells the right to change something once, for gold.</summary>
abstract class PurchaseToken(string name, string statistic, PriceList prices) : NamedScript<PurchaseToken.Request, PurchaseToken.Answer>(name)
{
    public sealed record Request;

    public sealed record Answer(string? Error = null)
    {
        public Dictionary<string, long>? Statistics { get; init; }
        public Dictionary<string, Balance>? CurrencyMap { get; init; }
    }

    protected sealed override Task<Answer> Run(Player player, Request request)
    {
        if (!player.Spend(CurrencyId.Gold, prices.OfToken(statistic)))
            return Task.FromResult(new Answer("You do not have enough gold."));
        var tokens = player.Record.Statistics[statistic] = player.Record.Statistics.GetValueOrDefault(statistic) + 1;
        return Task.FromResult(new Answer { Statistics = new() { [statistic] = tokens }, CurrencyMap = player.Balances });
    }
}
