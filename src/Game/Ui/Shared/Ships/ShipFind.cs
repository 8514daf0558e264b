namespace Quarvel.Corvane.Interface;

/// <summary>The plans that a match has brought to one ship. Whatever was found in several places is one find.</summary>
sealed class ShipFind(Blueprint before)
{
    /// <summary>As the player's own stood before the match.</summary>
    public Blueprint Before { get; } = before;
    /// <summary>The player's own, as it is by now.</summary>
    public Blueprint Owned => Profile.GetBlueprint(Before.UnitType, Before.FleetType, Before.UniqueBattleUnitId) ?? Before;
    public int Amount { get; private set; }

    /// <summary>What boosters and videos have added.</summary>
    public int Boost { get; private set; }

    public int Total => Before.CurrentAmount + Amount + Boost;
    public bool IsNew => Before.CurrentAmount == 0;

    /// <summary>Whether this match has made the ship whole.</summary>
    public bool IsCompleted => !Before.IsCompleted && Total >= Before.MaxAmount;

    /// <summary>How much of the ship the player had before, and has now.</summary>
    public float ShareBefore => Share(Before.CurrentAmount);
    public float ShareNow => Share(Total);

    /// <summary>In the order in which they were found; a ship that this match has made whole comes last, as the best.</summary>
    public static List<ShipFind> Of(FinalResultData result)
    {
        var finds = new List<ShipFind>();
        foreach (var loot in result.Loot.Where(static loot => !loot.IsUniversalBlueprint))
        {
            var find = finds.Find(find => (find.Before.UnitType, find.Before.FleetType) == (loot.UnitType, loot.FleetType));
            if (find is null)
            {
                finds.Add(find = new ShipFind(result.GetResultBlueprint(loot) ?? new Blueprint(loot.UnitType, loot.FleetType)));
                find.Boost = result.VideoBlueprints + (result.BlueprintBoosts ?? []).Where(find.IsFor).Sum(static boost => boost.TotalAmount);
            }
            find.Amount += loot.Amount;
        }
        return [.. finds.OrderBy(static find => find.IsCompleted)];
    }

    public static int CountUniversal(FinalResultData result) =>
        result.Loot.Where(static loot => loot.IsUniversalBlueprint).Sum(static loot => loot.Amount) +
        (result.BlueprintBoosts ?? []).Where(static boost => boost.IsUniversalBlueprint).Sum(static boost => boost.TotalAmount);

    bool IsFor(BlueprintBoost boost) =>
        !boost.IsUniversalBlueprint && (boost.UnitType, boost.FleetType) == (Before.UnitType, Before.FleetType);

    /// <summary>More has come since.</summary>
    public void Add(int boost) => Boost += boost;

    float Share(int amount) => Math.Clamp(amount / (float)Before.MaxAmount, 0, 1);
}
