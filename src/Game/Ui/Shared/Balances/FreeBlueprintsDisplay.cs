namespace Quarvel.Corvane.Interface;

/// <summary>The player's plans for any ship, also those that the server has yet to hear of.</summary>
public sealed class FreeBlueprintsDisplay() : CurrencyDisplay(Icon.Blueprint, Look.Foam, "Balance of universal blueprints")
{
    protected override int Balance => FreeBlueprintCurrency.Amount;
    protected override void Follow(Action<int> changed) => FreeBlueprintCurrency.OnAmountChanged += changed;
    protected override void Unfollow(Action<int> changed) => FreeBlueprintCurrency.OnAmountChanged -= changed;
}
