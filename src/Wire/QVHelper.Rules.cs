/// <summary>Rules arrive by their numbers, or by names in any case.</summary>
public static partial class QVHelper
{
    public static RuleType SafeRuleTypeCast(object? value) => value switch
    {
        int or long => (RuleType)QVHelper.SafeIntCast(value),
        string text => text.ToLowerInvariant() switch
        {
            "streak" => RuleType.Streak,
            "oneshot" => RuleType.OneShot,
            "chain" or "chainfire" => RuleType.Chain,
            "salvo" => RuleType.Salvo,
            "twoshot" => RuleType.TwoShot,
            "threeshot" => RuleType.ThreeShot,
            "fourshot" => RuleType.FourShot,
            "fiveshot" => RuleType.FiveShot,
            "sixshot" => RuleType.SixShot,
            _ => RuleType.None,
        },
        _ => RuleType.None,
    };

    public static FleetSetupType SafeFleetSetupTypeCast(object? value) => value switch
    {
        int or long => (FleetSetupType)QVHelper.SafeIntCast(value),
        string text => text.ToLowerInvariant() switch
        {
            "standard" => FleetSetupType.Standard,
            "classic" => FleetSetupType.Classic,
            "russian" => FleetSetupType.Russian,
            _ => FleetSetupType.Undefined,
        },
        _ => FleetSetupType.Undefined,
    };
}
