namespace Quarvel.Corvane;

/// <summary>What a newcomer finds in his first matches.</summary>
public static class FUFHandler
{
    const string FleetKey = "fufStLootType";
    const int PlansOfFirstLoot = 45;

    /// <summary>Of a hundred players, so many find something in any case.</summary>
    const int FufGiveLootDistribution = 100;
    static readonly FleetType[] firstFleets = [FleetType.French, FleetType.German, FleetType.UK, FleetType.US];

    public static bool ShowMediumButton => true;
    public static bool ShowHardButton => true;
    public static bool FufShowChainedDifficulties => false;

    public static bool FufGiveLootAtFirstEntry
    {
        get
        {
            if (BAASManager.AbTestingGroup is { } group)
                return group < FufGiveLootDistribution;
            Host.Current.Log.Error(BAASManager.Existing is null ? "BAASManager doesn't exist!" : "SocialManager needs to be initialized!");
            return false;
        }
    }

    /// <summary>The fleet of which the newcomer finds his first ship; 0 until it is drawn.</summary>
    public static FleetType StoredLootFleetType
    {
        get => (FleetType)PlayerPrefsWrapper.GetInt(FleetKey);
        set => PlayerPrefsWrapper.SetInt(FleetKey, (int)value);
    }

    /// <summary>Whether a shot into the water finds something all the same. Nobody is given that now.</summary>
    public static bool OnGiveLoot() => false;

    public static Loot FirstLoot(float x, float y)
    {
        if (StoredLootFleetType == 0)
            StoredLootFleetType = Host.Current.Chance.Pick(firstFleets);
        return new Loot(new(x, y), PlansOfFirstLoot, UnitType.PatrolBoat, StoredLootFleetType, LootType.FUF);
    }
}
