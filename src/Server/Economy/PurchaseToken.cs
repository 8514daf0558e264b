using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells the right to change something once, for gold.</summary>
abstract class PurchaseToken<TRequest>(string statistic, PriceList prices) : Script<TRequest, TokenSale> where TRequest : ICall<TokenSale>
{
    protected sealed override Task<TokenSale> Run(Player player, TRequest request)
    {
        if (!player.Spend(CurrencyId.Gold, prices.OfToken(statistic)))
            return Task.FromResult(new TokenSale("You do not have enough gold."));
        var tokens = player.Record.Statistics[statistic] = player.Record.Statistics.GetValueOrDefault(statistic) + 1;
        return Task.FromResult(new TokenSale { Statistics = new() { [statistic] = tokens }, CurrencyMap = player.Balances });
    }
}
