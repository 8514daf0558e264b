namespace Quarvel.Corvane.Interface;

/// <summary>The player's event coins.</summary>
public sealed class EventCoinsDisplay() : CurrencyDisplay(Icon.Star, Look.Foam, "Balance of event coins")
{
    protected override int Balance => EventCoinCurrency.Amount;
    protected override void Follow(Action<int> changed) => EventCoinCurrency.OnAmountChanged += changed;
    protected override void Unfollow(Action<int> changed) => EventCoinCurrency.OnAmountChanged -= changed;
}
