namespace Quarvel.Corvane.Interface;

/// <summary>The player's super boosters.</summary>
public sealed class SuperBoosterDisplay() : CurrencyDisplay(BlueprintBoost.SuperBoosters, Icon.Star, Look.Gain, "Balance of super boosters");
