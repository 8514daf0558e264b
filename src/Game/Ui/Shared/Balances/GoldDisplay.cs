namespace Quarvel.Corvane.Interface;

/// <summary>The player's gold.</summary>
public sealed class GoldDisplay() : CurrencyDisplay(GoldCurrency.Balance, Icon.Gold, Look.Gold, "Balance of gold");
