/*
 * Sells a batch of adornments for gold or free blueprints as a single payment, so no part of it
 * can be bought alone.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>Sells several adornments together: all of them or none.</summary>
sealed class UnlockDecorationsScript(ContentFiles content, PriceList prices) : Script<UnlockDecorations, Sale>
{
    static readonly string[] taken = [CurrencyId.Gold, CurrencyId.FreeBlueprints];

    /// <summary>More than there are.</summary>
    const int MostAtOnce = 500;

    protected override async Task<Sale> Run(Player player, UnlockDecorations request)
    {
        if (!taken.Contains(request.Currency) || request.Decorations.Length is 0 or > MostAtOnce || request.Decorations.Contains(null))
            throw new FormatException("Adornments are not sold like that.");
        // Each ware is priced from the list; the cost that it carries itself is not read.
        var total = request.Decorations.Sum(ware => prices.OfAdornment(ware.Type, ware.Id));
        PriceList.Compare(total, request.RequestedAmount);
        // Finds come before the payment, since they may supply the blueprints it needs.
        await player.TakeFinds(request, content);
        return player.Buy(request.Currency, total);
    }
}
