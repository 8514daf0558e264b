namespace Quarvel.Corvane.Interface;

/// <summary>The player's super boosters.</summary>
public sealed class SuperBoosterDisplay() : CurrencyDisplay(BlueprintBoost.SuperBoosters, Icon.Star, Look.Gain, "A super booster adds {blueprints}")
{
    /// <summary>The server says how much one is worth.</summary>
    protected override string Explain(string term) => Texts.Of(term, ("blueprints", BlueprintBoost.BlueprintsIAPBoost));
}
