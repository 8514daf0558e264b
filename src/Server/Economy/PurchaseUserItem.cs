using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells what a player may buy again and again, such as boosters.</summary>
sealed class PurchaseUserItem(PriceList prices) : NamedScript<PurchaseUserItem.Request, PurchaseUserItem.Answer>("PurchaseUserItem")
{
    const int MostAtOnce = 100;

    public sealed record Request(string ItemId, int Quantity = 1);

    /// <summary>How many he has got of which item; none when he has less than the price.</summary>
    public sealed record Answer(Dictionary<string, int> Items, Dictionary<string, Balance> CurrencyBalances);

    protected override Task<Answer> Run(Player player, Request request)
    {
        var item = prices.FindItem(request.ItemId);
        if (request.Quantity is < 1 or > MostAtOnce)
            throw new FormatException("Nobody buys so many.");
        var items = new Dictionary<string, int>();
        if (player.Spend(item.Currency, item.Price * request.Quantity))
        {
            items[request.ItemId] = request.Quantity;
            foreach (var (currency, amount) in item.Brings)
                player.Earn(currency, amount * request.Quantity);
        }
        return Task.FromResult(new Answer(items, player.Balances));
    }
}
