namespace Quarvel.Corvane.Networking;

/// <summary>Tells which rules the opponent's game is too old for.</summary>
public static class RuleTypeValidator
{
    const int LastWithoutCountedShots = 20078;

    public static List<RuleType>? GetInvalidRuleTypes(string? opponentAppVersion) =>
        GetInvalidRuleTypes(QVHelper.GetIntAppVersion(opponentAppVersion ?? ""));

    public static List<RuleType>? GetInvalidRuleTypes(int opponentAppVersion) =>
        opponentAppVersion > LastWithoutCountedShots || QVHelper.IntAppVersion <= LastWithoutCountedShots
            ? null
            : [RuleType.Salvo, RuleType.TwoShot, RuleType.ThreeShot, RuleType.FourShot, RuleType.FiveShot, RuleType.SixShot];

    public static bool IsRuleTypeInvalid(RuleType ruleType, string? opponentAppVersion) =>
        opponentAppVersion is not null && GetInvalidRuleTypes(opponentAppVersion)?.Contains(ruleType) == true;
}
