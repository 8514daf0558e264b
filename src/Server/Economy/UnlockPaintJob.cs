using Brinewake.Server.Content;

namespace Brinewake.Server.Economy;

sealed class UnlockPaintJob(ContentFiles content, PriceList prices)
    : SpendBlueprints<UnlockPaintJob.Request>("UnlockPaintJobWithFreeBlueprints", content)
{
    public sealed record Request(long Cost, int Ut, string ColorId) : Finds;

    protected override long FindPrice(Request request)
    {
        var price = prices.OfPaint(request.Ut, request.ColorId);
        PriceList.Compare(price, request.Cost);
        return price;
    }
}
