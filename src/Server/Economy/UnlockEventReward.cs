/*
 * Sells a reward of an event for event coins only, at the listed price, whatever cost the ware in
 * the request names.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

sealed class UnlockEventReward(PriceList prices) : NamedScript<UnlockEventReward.Request, Sale>("UnlockEventReward")
{
    public sealed record Request(long RequestedAmount, Ware EventReward, string Currency);

    protected override Task<Sale> Run(Player player, Request request)
    {
        if (request.Currency != CurrencyId.EventCoins)
            throw new FormatException("Rewards of events cost event coins.");
        var price = prices.OfEventReward(request.EventReward.Type, request.EventReward.Id);
        PriceList.Compare(price, request.RequestedAmount);
        // Spent.Of tries the payment; Sale.Of turns a consumed amount of 0 into the error.
        return Task.FromResult(Sale.Of(Spent.Of(player, request.Currency, price)));
    }
}
