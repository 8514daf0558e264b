namespace Quarvel.Corvane;

/// <summary>Plans that fit any ship.</summary>
public static class FreeBlueprintCurrency
{
    /// <summary>Stands where a record would name a kind of ship.</summary>
    public const int UnitTypeValue = Loot.AnyUnitType;

    public static void UpdateUnprocessed(List<Loot> loot) { }
}
