/*
 * Sells a repeatable item in any quantity from 1 to 100: the price list supplies the item, the
 * whole sum is charged at once, and only then is what the item brings credited.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells what a player may buy again and again, such as boosters.</summary>
sealed class PurchaseUserItemScript(PriceList prices) : Script<PurchaseUserItem, PurchaseUserItem.Answer>
{
    const int MostAtOnce = 100;

    protected override Task<PurchaseUserItem.Answer> Run(Player player, PurchaseUserItem request)
    {
        var item = prices.FindItem(request.ItemId);
        if (request.Quantity is < 1 or > MostAtOnce)
            throw new FormatException("Nobody buys so many.");
        var items = new Dictionary<string, int>();
        // Too little money changes nothing: the answer then has an empty map. At a price of 30, a
        // quantity of 4 needs 120.
        if (player.Spend(item.Currency, item.Price * request.Quantity))
        {
            items[request.ItemId] = request.Quantity;
            foreach (var (currency, amount) in item.Brings)
                player.Earn(currency, amount * request.Quantity);
        }
        return Task.FromResult(new PurchaseUserItem.Answer(items, player.Balances));
    }
}
