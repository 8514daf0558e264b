using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells a paint for one ship, once.</summary>
sealed class UnlockPaintJob(ContentFiles content, PriceList prices) : NamedScript<UnlockPaintJob.Request, Spent>("UnlockPaintJobWithFreeBlueprints")
{
    /// <param name="OnlyIfSold">A game that has ended before it heard an answer asks what became of its wish.</param>
    public sealed record Request(long Cost, int Ut, string ColorId, int Ft = 0, int Ubuid = 0, bool OnlyIfSold = false) : Finds;

    protected override async Task<Spent> Run(Player player, Request request)
    {
        var price = prices.OfPaint(request.Ut, request.ColorId);
        PriceList.Compare(price, request.Cost);
        await player.TakeFinds(request, content);
        var paint = FormattableString.Invariant($"{request.Ut}_{request.Ft}_{request.Ubuid} {request.ColorId}");
        // Another device of his has not heard yet that it is his.
        if (player.Record.Paints.Contains(paint))
            return new Spent(price, player.Balances);
        if (request.OnlyIfSold)
            return new Spent(0, player.Balances);
        var spent = Spent.Of(player, CurrencyId.FreeBlueprints, price);
        if (spent.Consumed > 0)
            player.Record.Paints.Add(paint);
        return spent;
    }
}
