namespace Brinewake.Wire;

/// <summary>Buys what a player may buy again and again, such as boosters.</summary>
public sealed record PurchaseUserItem(string ItemId, int Quantity = 1) : ICall<PurchaseUserItem.Answer>
{
    public static string Name => "PurchaseUserItem";

    /// <summary>How many he has got of which item; none when he has less than the price.</summary>
    public sealed record Answer(Dictionary<string, int> Items, Dictionary<string, Balance> CurrencyBalances) : IReceipt;
}
