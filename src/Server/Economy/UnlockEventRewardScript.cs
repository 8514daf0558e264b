/*
 * Sells event rewards: the currency is checked first, then the listed price is compared with the
 * requested amount, and last the coins are taken.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

sealed class UnlockEventRewardScript(PriceList prices) : Script<UnlockEventReward, Sale>
{
    protected override Task<Sale> Run(Player player, UnlockEventReward request)
    {
        if (request.Currency != CurrencyId.EventCoins)
            throw new FormatException("Rewards of events cost event coins.");
        var price = prices.OfEventReward(request.EventReward.Type, request.EventReward.Id);
        PriceList.Compare(price, request.RequestedAmount);
        // Buy takes the whole price or answers with an error.
        return Task.FromResult(player.Buy(request.Currency, price));
    }
}
