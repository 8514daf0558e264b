using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>All that the player could spend, in the upper right corner of the menu.</summary>
static class Balances
{
    const float Height = 38;

    /// <summary>On a high screen, where the next part may begin.</summary>
    public const float Bottom = MenuHeader.Height + Look.Margin + Height + (2 * Look.Gap);

    /// <summary>On a high screen, where the offer of a booster has ended, too.</summary>
    public const float BelowOffer = Bottom + Height + Look.Gap;

    /// <summary>Below the header of a high screen, beside that of a wide one.</summary>
    public static void Make(SceneObject panel, bool isLandscape)
    {
        var row = Kit.Box(panel, "Balances");
        row.Add(new Row { Spacing = 8, Stretches = false, Align = new(1, 0.5f) });
        var top = isLandscape ? Look.Margin + ((Look.ButtonHeight - Height) / 2) : MenuHeader.Height + Look.Margin + Look.Gap;
        // On a wide screen the quick menu has the corner.
        var corner = Look.Margin + (isLandscape ? Look.ButtonHeight + Look.Gap : 0);
        row.Element!.Place(new(0, 1), Vector2.One, Vector2.One, new(-corner, -top), new(-corner - Look.Margin, Height));
        // Full purses leave no room beside them, and below them no ship sails: on a high screen at the left.
        var booster = BoosterButton.Make(Kit.Box(panel, "Offer"), panel.Name).Owner.Element!;
        var side = isLandscape ? Vector2.One : new(0, 1);
        booster.Place(side, side, side, new(isLandscape ? -corner : Look.Margin, -top - Height - 8), new(170, Height));
        CurrencyDisplay.Add(row, new GoldDisplay());
        CurrencyDisplay.Add(row, new FreeBlueprintsDisplay { Opens = static () => StartInterfaceManager.OpenTab(typeof(BlueprintsPanel)) });
        if (BattleRatingMatchSettings.IsEnabled)
            CurrencyDisplay.Add(row, new BattleRatedGameTicketDisplay());
        CurrencyDisplay.Add(row, new EventCoinsDisplay());
    }
}
