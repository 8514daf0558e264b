namespace Quarvel.Corvane;

/// <summary>Names by which analytics know things.</summary>
public static class MobileServicesConstants
{
    /// <summary>What the statistics of use know about a player, by name.</summary>
    public static class UserProperties
    {
        public const string PreferredGameMode = "PreferredGameMode";
        public const string PreferredFleetSetupType = "PreferredFleetSetupType";
        public const string PreferredShotRule = "PreferredShotRule";
        public const string PreferredRuleAddition = "PreferredRuleSupplement";
        public const string PreferredDifficulty = "PreferredDifficulty";
        public const string DishonorRatio = "DishonorRatio";
        public const string TestGroupId = "TestGroupId";
        public const string OceanEnabled = "OceanEnabled";
        public const string IdfaEnabled = "IdfaEnabled";
    }
}
