/// <summary>What the game itself converts and asks beside the conversions of records.</summary>
public static partial class QVHelperExtensions
{
    extension(QVHelper)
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

        public static Difficulty SafeDifficultyCast(object? value) => value switch
        {
            int or long => (Difficulty)QVHelper.SafeIntCast(value),
            string text => text.ToLowerInvariant() switch
            {
                "easy" => Difficulty.Easy,
                "normal" => Difficulty.Medium,
                "hard" => Difficulty.Hard,
                _ => Difficulty.None,
            },
            _ => Difficulty.None,
        };
    }
}
