namespace Quarvel.Corvane.Interface;

/// <summary>The player's super boosters.</summary>
public sealed class SuperBoosterDisplay() : CurrencyDisplay(Icon.Star, Look.Gain, "Balance of super boosters")
{
    Action? told;

    protected override int Balance => BlueprintBoost.CountIAPBoost;
    protected override void Follow(Action<int> changed) => BlueprintBoost.On_SuperBoosterCountChanged += told = () => changed(Balance);
    protected override void Unfollow(Action<int> changed) => BlueprintBoost.On_SuperBoosterCountChanged -= told;
}
