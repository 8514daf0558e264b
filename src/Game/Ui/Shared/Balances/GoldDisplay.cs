namespace Quarvel.Corvane.Interface;

/// <summary>The player's gold.</summary>
public sealed class GoldDisplay() : CurrencyDisplay(Icon.Gold, Look.Gold, "Balance of gold")
{
    protected override int Balance => GoldCurrency.Amount;
    protected override void Follow(Action<int> changed) => GoldCurrency.OnAmountChanged += changed;
    protected override void Unfollow(Action<int> changed) => GoldCurrency.OnAmountChanged -= changed;
}
