namespace Quarvel.Corvane.Interface;

/// <summary>The player's boosters.</summary>
public sealed class BoosterDisplay() : CurrencyDisplay(Icon.Flame, Look.Gain, "Balance of boosters")
{
    Action? told;

    protected override int Balance => BlueprintBoost.CountAdsBoost;
    protected override void Follow(Action<int> changed) => BlueprintBoost.On_BoosterCountChanged += told = () => changed(Balance);
    protected override void Unfollow(Action<int> changed) => BlueprintBoost.On_BoosterCountChanged -= told;
}
