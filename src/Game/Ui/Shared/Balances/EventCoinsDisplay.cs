namespace Quarvel.Corvane.Interface;

/// <summary>The player's event coins.</summary>
public sealed class EventCoinsDisplay() : CurrencyDisplay(EventCoinCurrency.Balance, Icon.Star, Look.Foam, "Balance of event coins");
