namespace Quarvel.Corvane;

/// <summary>Advice for those who wait.</summary>
public static class Hints
{
    public static readonly IReadOnlyList<string> GeneralHelp =
    [
        "help_1", "help_3", "help_5", "help_7", "help_8", "help_9", "help_10", "help_11", "help_12", "help_13", "help_14", "help_15", "help_16",
        "help_17", "help_18", "help_19",
    ];

    /// <summary>What is true under one rule only.</summary>
    static readonly Dictionary<string, RuleType> ofOneRule = new()
    {
        ["help_11"] = RuleType.Chain, ["help_12"] = RuleType.Salvo, ["help_16"] = RuleType.Streak,
    };

    const string AboutOneScreen = "help_17";

    /// <summary>Advice for a match by this rule, in which the player waits for somebody at another device; or for any.</summary>
    public static string GetRandomHelp(RuleType rule = RuleType.None) => Texts.Of("Social/" + Host.Current.Chance.Pick(
        [.. GeneralHelp.Where(hint => rule == RuleType.None || hint != AboutOneScreen && ofOneRule.GetValueOrDefault(hint, rule) == rule)]));
}
