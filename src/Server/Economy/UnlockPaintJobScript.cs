/*
 * Sells a paint for free blueprints and notes it in the player's record, so asking again for an
 * owned paint reports the price without charging it.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells a paint for one ship, once.</summary>
sealed class UnlockPaintJobScript(ContentFiles content, PriceList prices) : Script<UnlockPaintJob, Spent>
{
    protected override async Task<Spent> Run(Player player, UnlockPaintJob request)
    {
        var price = prices.OfPaint(request.Ut, request.ColorId);
        PriceList.Compare(price, request.Cost);
        await player.TakeFinds(request, content);
        // For Ut 3, Ft 0, Ubuid 2 and colour "red" this is "3_0_2 red"; a changed format would no
        // longer match paints already noted.
        var paint = FormattableString.Invariant($"{request.Ut}_{request.Ft}_{request.Ubuid} {request.ColorId}");
        // Another device of his has not heard yet that it is his.
        if (player.Record.Paints.Contains(paint))
            return new Spent(price, player.Balances);
        if (request.OnlyIfSold == true)
            return new Spent(0, player.Balances);
        var spent = player.Pay(CurrencyId.FreeBlueprints, price);
        // An unpaid paint must not be noted, or the next request would count it as owned.
        if (spent.Consumed > 0)
            player.Record.Paints.Add(paint);
        return spent;
    }
}
