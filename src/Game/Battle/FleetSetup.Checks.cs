/*
 * Checks whether a fleet's ships match a composition and a board, replaces those that do not, and
 * looks up or compares single ships. FixInvalidUnitsForFleetSetupType relies on CanStandOn for the
 * verdict and on SetDefaultUnits for the replacement, then raises ReplacedByDefault if asked to.
 * The comparisons share AllHaveCounterpart, which pairs ships by kind and id through GetUnit. In
 * the lookups, id 0 means that the number does not matter.
 */
namespace Quarvel.Corvane;

public sealed partial class FleetSetup
{
    /// <summary>Raised when a fleet could not stand, for those who tell the player.</summary>
    public static event Action? ReplacedByDefault;

    /// <summary>How many kinds of ship appear more or less often than expected; 0 fits exactly.</summary>
    public int GetFleetTypeCheckSum(Dictionary<UnitType, int> compareUnits)
    {
        // Counting down happens on a copy, so the caller's table stays as it was.
        var missing = new Dictionary<UnitType, int>(compareUnits);
        foreach (var unit in ListUnits)
        {
            var type = UnitRecord.UnitTypeOf(unit);
            // A kind that was not expected starts at 0 and goes negative. If one Carrier and one
            // Battleship are expected but two Battleships are listed, the counts end at 1 and -1,
            // and the result is 2.
            missing[type] = missing.GetValueOrDefault(type) - 1;
        }
        return missing.Values.Count(static count => count != 0);
    }

    /// <summary>
    /// These three judge the listed ships alone and ignore what the FleetSetupType property says.
    /// </summary>
    public bool IsStandardFleetSetupType => GetFleetTypeCheckSum(FleetRules.ShipsOf(FleetSetupType.Standard)!) == 0;
    public bool IsClassicFleetSetupType => GetFleetTypeCheckSum(FleetRules.ShipsOf(FleetSetupType.Classic)!) == 0;
    public bool IsRussianFleetSetupType => GetFleetTypeCheckSum(FleetRules.ShipsOf(FleetSetupType.Russian)!) == 0;
    public bool HasFleetSetupValidUnits => FleetRules.IsComplete(ListUnits, FleetSetupType);

    public void SetDefaultUnits()
    {
        if (FleetSetupType == FleetSetupType.Undefined)
        {
            Host.Current.Log.Error("FleetSetupType is Undefined!");
            return;
        }
        // Tested before the assignment, so the old ships are still listed when this throws.
        if (FleetRules.ShipsOf(FleetSetupType) is null)
            throw new ArgumentOutOfRangeException(nameof(FleetSetupType));
        // The whole list is exchanged, so fleet types and unique ids set on the former records are
        // no longer part of this setup.
        ListUnits = DefaultFleetSetup(FleetSetupType).ListUnits;
    }

    /// <summary>Whether a board of this size has room for the fleet: the right ships, each with its anchor on a tile.</summary>
    public bool CanStandOn(int boardSize) => HasFleetSetupValidUnits && ListUnits.TrueForAll(unit =>
        UnitRecord.AnchorOf(unit) is var (x, y) && x >= 0 && y >= 0 && x < boardSize && y < boardSize);

    /// <summary>Replaces a fleet that cannot stand on the board by the default one.</summary>
    public bool FixInvalidUnitsForFleetSetupType(bool showWindow = true, int boardSize = Grid.LargestSize)
    {
        // False means only that nothing was replaced: with the remote switch off, even a fleet
        // that cannot stand gets this answer.
        if (!RemoteConfigManager.FixInvalidUnitsForFleetSetupType || CanStandOn(boardSize))
            return false;
        Host.Current.Log.Error("FleetSetup has invalid units for fleetSetupType: Setting default units");
        SetDefaultUnits();
        // Raised after the exchange, so listeners already find the new ships.
        if (showWindow)
            ReplacedByDefault?.Invoke();
        return true;
    }

    /// <summary>Whether the composition has this kind of ship at all.</summary>
    public bool HasUnitType(UnitType unitType) => unitType switch
    {
        UnitType.Battleship => FleetSetupType != FleetSetupType.Russian,
        UnitType.Carrier or UnitType.Submarine => FleetSetupType == FleetSetupType.Standard,
        UnitType.SeaFortress => FleetSetupType == FleetSetupType.Russian,
        _ => true,
    };

    /// <summary>The first ship of the kind; with an id above 0 the one of that number.</summary>
    public Record? GetUnit(UnitType unitType, int id) =>
        ListUnits.Find(unit => UnitRecord.UnitTypeOf(unit) == unitType && (id == 0 || UnitRecord.IdOf(unit) == id));

    /// <summary>
    /// Neutral is also the answer when there is no such ship.
    /// </summary>
    public FleetType GetFleetTypeForUnit(UnitType unitType, int id) =>
        GetUnit(unitType, id) is { } unit ? UnitRecord.FleetTypeOf(unit) : FleetType.Neutral;

    public int GetUniqueBattleUnitIdForUnit(FleetType fleetType, UnitType unitType, int id) =>
        FindActive(unitType, fleetType, id) is { } unit ? UnitRecord.UniqueIdOf(unit) : 0;

    public bool HasActiveUnit(UnitType unitType, FleetType fleetType, int id) => FindActive(unitType, fleetType, id) is not null;

    /// <summary>
    /// A record without "ft" does not count as active, even when Neutral is asked for.
    /// </summary>
    Record? FindActive(UnitType unitType, FleetType fleetType, int id) => ListUnits.Find(unit =>
        UnitRecord.UnitTypeOf(unit) == unitType && unit.ContainsKey("ft") && UnitRecord.FleetTypeOf(unit) == fleetType
        && (id == 0 || UnitRecord.IdOf(unit) == id));

    /// <summary>
    /// Id 0 changes all ships of the kind here, whereas the lookups stop at the first.
    /// </summary>
    public void SetFleetTypeAndUniqueBattleUnitIdForUnitType(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, int id)
    {
        foreach (var unit in ListUnits)
        {
            if (UnitRecord.UnitTypeOf(unit) != unitType || (id != 0 && UnitRecord.IdOf(unit) != id))
                continue;
            unit["ft"] = (long)fleetType;
            UnitRecord.SetOrRemove(unit, "ubuid", uniqueBattleUnitId);
        }
    }

    /// <summary>
    /// Besides the composition, only place and rotation count; rotations are compared as whole
    /// numbers.
    /// </summary>
    public bool CompareIsSame(FleetSetup otherSetup) =>
        FleetSetupType == otherSetup.FleetSetupType && AllHaveCounterpart(otherSetup, static (own, other) =>
            UnitRecord.AnchorOf(own) == UnitRecord.AnchorOf(other) && (int)UnitRecord.RotationOf(own) == (int)UnitRecord.RotationOf(other));

    /// <summary>
    /// Place and rotation play no part here, so a fleet that was merely rearranged still agrees.
    /// </summary>
    public bool CompareUnitsHaveSameFleetTypeBattleUnitIdAndPaintJob(FleetSetup setup) => AllHaveCounterpart(setup, static (own, other) =>
        UnitRecord.FleetTypeOf(own) == UnitRecord.FleetTypeOf(other) && UnitRecord.UniqueIdOf(own) == UnitRecord.UniqueIdOf(other) &&
        UnitRecord.PaintJobOf(own) == UnitRecord.PaintJobOf(other));

    /// <summary>
    /// The check that accepts everything leaves only the pairing: each ship needs one of its kind
    /// and id in the other setup. The FleetSetupType properties are not compared.
    /// </summary>
    public bool CompareUnitsHaveSameFleetSetupType(FleetSetup setup) => AllHaveCounterpart(setup, static (_, _) => true);

    /// <summary>
    /// Walks this setup's ships only. Extra ships in the other one do not change the result, and an
    /// empty list gives true.
    /// </summary>
    bool AllHaveCounterpart(FleetSetup setup, Func<Record, Record, bool> agree) => ListUnits.TrueForAll(unit =>
        setup.GetUnit(UnitRecord.UnitTypeOf(unit), UnitRecord.IdOf(unit)) is { } other && agree(unit, other));
}
