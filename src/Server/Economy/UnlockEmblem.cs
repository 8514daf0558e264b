/*
 * Sells an emblem for free blueprints; this class only finds the price, and the base class books
 * finds and takes payment.
 */
using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

sealed class UnlockEmblem(ContentFiles content, PriceList prices)
    : SpendBlueprints<UnlockEmblem.Request>("UnlockEmblemWithFreeBlueprints", content)
{
    public sealed record Request(long RequestedBlueprints, int Et) : Finds;

    protected override long FindPrice(Request request)
    {
        var price = prices.OfAdornment("Emblem", request.Et);
        PriceList.Compare(price, request.RequestedBlueprints);
        return price;
    }
}
