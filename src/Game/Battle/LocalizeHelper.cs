/*
 * Turns rule enums into text keys and has Texts look them up. Each overload first maps the value
 * to a name, then adds a prefix if a description is wanted.
 */
namespace Quarvel.Corvane;

/// <summary>Names and descriptions of rules for every screen.</summary>
public static class LocalizeHelper
{
    public static string Localize(Difficulty difficulty, LocalizeType localizeType)
    {
        var name = difficulty switch
        {
            Difficulty.Easy => "EASY",
            Difficulty.Medium => "NORMAL",
            Difficulty.Hard => "HARD",
            _ => "",
        };
        return Texts.Of(localizeType == LocalizeType.Descripton ? "DiffExplanation" + name : name);
    }

    public static string Localize(RuleType ruleType, LocalizeType localizeType)
    {
        // The range test relies on the enum's numeric order; a rule outside Streak to SixShot gets
        // an empty name.
        var name = ruleType is >= RuleType.Streak and <= RuleType.SixShot ? ruleType.ToString() : "";
        return Texts.Of(localizeType == LocalizeType.Descripton ? "Windows/desc_rule" + name : name);
    }

    /// <summary>
    /// Values outside the range return an empty string without a lookup.
    /// </summary>
    public static string Localize(FleetSetupType fleetSetupType, LocalizeType localizeType = LocalizeType.Name) =>
        fleetSetupType is >= FleetSetupType.Standard and <= FleetSetupType.Russian ? Texts.Of(fleetSetupType.ToString()) : "";
}
