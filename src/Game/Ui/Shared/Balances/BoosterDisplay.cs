namespace Quarvel.Corvane.Interface;

/// <summary>The player's boosters.</summary>
public sealed class BoosterDisplay() : CurrencyDisplay(BlueprintBoost.Boosters, Icon.Flame, Look.Gain, "Balance of boosters");
