/*
 * Orders blueprints and gathers them into lists. Each ascending comparer looks at one value of a
 * blueprint, and each descending one is its ascending partner with the arguments swapped. The list
 * methods read the player's blueprints from the profile; GetAllBlueprints fills the gaps with new
 * objects that it does not add to the profile.
 */
namespace Quarvel.Corvane;

public sealed partial class Blueprint
{
    /// <summary>
    /// Sorts by the country code, not by the translated name, so German ships (DE) come before
    /// British ones (GB) in every language.
    /// </summary>
    public static IComparer<Blueprint> BlueprintsFleetTypeNameComparerAscending { get; } =
        Comparer<Blueprint>.Create(static (one, other) => string.Compare(one.CountryCode, other.CountryCode, StringComparison.Ordinal));

    public static IComparer<Blueprint> BlueprintsAmountComparerAscending { get; } = By(static plan => plan.SortAmount);
    public static IComparer<Blueprint> BlueprintsMaxAmountComparerAscending { get; } = By(static plan => plan.MaxAmount);

    /// <summary>The incomplete ones first.</summary>
    public static IComparer<Blueprint> BlueprintsIsCompletedAscending { get; } = By(static plan => plan.IsCompleted ? 1 : 0);

    /// <summary>
    /// The descending comparers must stay below the ascending ones: static initializers run in
    /// textual order, and Turned would otherwise capture null.
    /// </summary>
    public static IComparer<Blueprint> BlueprintsFleetTypeNameComparerDescending { get; } = Turned(BlueprintsFleetTypeNameComparerAscending);
    public static IComparer<Blueprint> BlueprintsAmountComparerDescending { get; } = Turned(BlueprintsAmountComparerAscending);
    public static IComparer<Blueprint> BlueprintsMaxAmountComparerDescending { get; } = Turned(BlueprintsMaxAmountComparerAscending);
    public static IComparer<Blueprint> BlueprintsIsCompletedDescending { get; } = Turned(BlueprintsIsCompletedAscending);

    /// <summary>The six ships that everybody has.</summary>
    public static IEnumerable<Blueprint> NeutralFleet => KindsWithPlans.Select(static unitType => new Blueprint(unitType, FleetType.Neutral));

    /// <summary>Neutral ships count as found.</summary>
    int SortAmount => FleetType == FleetType.Neutral ? MaxAmount : DisplayAmount;

    /// <summary>
    /// MaxAmountOf has no entry for a sea fortress and would log an error.
    /// </summary>
    static IEnumerable<UnitType> KindsWithPlans => Enum.GetValues<UnitType>().Where(static unitType => unitType != UnitType.SeaFortress);

    /// <summary>What the player has of one kind of ship, complete or not. Sea fortresses are the same for all.</summary>
    public static List<Blueprint> GetAvailableBlueprints(UnitType unitType, IComparer<Blueprint>? sorter)
    {
        if (unitType == UnitType.SeaFortress)
            return [new Blueprint(unitType, FleetType.Neutral)];
        var plans = Profile.Instance.Blueprints.Where(plan => plan.UnitType == unitType);
        // The sort is stable, so ships that compare as equal keep the profile's order; without a
        // sorter that order stands for the whole list.
        return [.. sorter is null ? plans : plans.Order(sorter)];
    }

    /// <summary>Every nation's ships, with an empty blueprint where the player has found nothing yet.</summary>
    public static List<Blueprint> GetAllBlueprints() =>
    [
        .. from fleetType in Enum.GetValues<FleetType>()
           from unitType in KindsWithPlans
           select Profile.GetBlueprint(unitType, fleetType, 0) ?? new Blueprint(unitType, fleetType),
    ];

    static Comparer<Blueprint> By(Func<Blueprint, int> value) =>
        Comparer<Blueprint>.Create((one, other) => value(one).CompareTo(value(other)));

    static Comparer<Blueprint> Turned(IComparer<Blueprint> order) => Comparer<Blueprint>.Create((one, other) => order.Compare(other, one));
}
