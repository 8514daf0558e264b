/*
 * Names the price of an emblem, from the price list and not from the request, for the purchase
 * that the base class carries out.
 */
using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

sealed class UnlockEmblemScript(ContentFiles content, PriceList prices)
    : SpendBlueprints<UnlockEmblem>(content)
{
    protected override long FindPrice(UnlockEmblem request)
    {
        var price = prices.OfAdornment("Emblem", request.Et);
        PriceList.Compare(price, request.RequestedBlueprints);
        return price;
    }
}
