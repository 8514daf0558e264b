namespace Quarvel.Corvane;

/// <summary>The plans that boosters have added to one find. The server decides, and holds the boosters.</summary>
public sealed class BlueprintBoost
{
    public BlueprintBoost(ConsumeBlueprintBoosts.Boost told)
    {
        (AmountAds, AmountIAPs) = ((int)(told.AmtAds ?? 0), (int)(told.AmtIap ?? 0));
        IsUniversalBlueprint = told.Ut == FreeBlueprintCurrency.UnitTypeValue;
        UnitType = IsUniversalBlueprint ? default : (UnitType)told.Ut;
        FleetType = (FleetType)told.Ft;
    }

    public static event Action? On_BoosterCountChanged;
    public static event Action? On_SuperBoosterCountChanged;

    /// <summary>Plans that a booster adds to each find.</summary>
    public static int BlueprintsAdsBoost { get; set; } = 10;

    /// <summary>Plans that a super booster adds to each find.</summary>
    public static int BlueprintsIAPBoost { get; set; } = 50;

    /// <summary>How many finds one booster covers.</summary>
    public static int BlueprintsAdsBoostCount { get; set; }

    /// <summary>The player's boosters and super boosters.</summary>
    public static int CountAdsBoost { get; private set; }
    public static int CountIAPBoost { get; private set; }
    public static LiveValue<int> Boosters { get; } =
        new(static () => CountAdsBoost, static told => On_BoosterCountChanged += told, static told => On_BoosterCountChanged -= told);
    public static LiveValue<int> SuperBoosters { get; } =
        new(static () => CountIAPBoost, static told => On_SuperBoosterCountChanged += told, static told => On_SuperBoosterCountChanged -= told);

    public UnitType UnitType { get; }
    public FleetType FleetType { get; }

    /// <summary>Then the kind of ship says nothing.</summary>
    public bool IsUniversalBlueprint { get; }
    public int AmountAds { get; }
    public int AmountIAPs { get; }
    public int TotalAmount => AmountAds + AmountIAPs;

    public static void SetCounts(int boosters, int superBoosters)
    {
        var before = (CountAdsBoost, CountIAPBoost);
        (CountAdsBoost, CountIAPBoost) = (boosters, superBoosters);
        if (before.CountAdsBoost != boosters)
            On_BoosterCountChanged?.Invoke();
        if (before.CountIAPBoost != superBoosters)
            On_SuperBoosterCountChanged?.Invoke();
    }
}
