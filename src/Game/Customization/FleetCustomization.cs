/*
 * Carries the looks of a composition's ships between a FleetSetup, which it is built from, and a
 * Record, which it is written to and read from; Dressing then asks it for each ship's look by type
 * and id.
 */
namespace Quarvel.Corvane.Customization;

/// <summary>How the ships of one composition look.</summary>
public sealed class FleetCustomization
{
    readonly List<UnitCustomization> units = [];

    public FleetCustomization() { }

    public FleetCustomization(FleetSetup setup)
    {
        FleetSetupType = setup.FleetSetupType;
        units.AddRange(setup.ListUnits.Select(static unit => new UnitCustomization(unit)));
    }

    public FleetCustomization(Record dict) => FromDictionary(dict);

    public FleetSetupType FleetSetupType { get; private set; }
    public IReadOnlyList<UnitCustomization> Units => units;

    /// <summary>
    /// Adds to the units already held instead of replacing them, so a second call on the same
    /// object keeps both sets. The keys must match those in ToDictionary.
    /// </summary>
    public void FromDictionary(Record dict)
    {
        dict.Read("ucl", value => units.AddRange(Json.AsList(value).Select(static unit => new UnitCustomization(Json.AsRecord(unit)))));
        dict.Read("fst", value => FleetSetupType = (FleetSetupType)QVHelper.SafeIntCast(value));
    }

    public Record ToDictionary() => new()
    {
        ["ucl"] = units.ConvertAll<object?>(static unit => unit.ToDictionary()),
        ["fst"] = (long)FleetSetupType,
    };

    /// <summary>
    /// Ids are told apart only within a unit type, so both must match. The first match wins; on
    /// null, Dressing leaves the ship as it is.
    /// </summary>
    public UnitCustomization? GetUnitCustomization(UnitType unitType, int unitId) =>
        units.Find(unit => unit.UnitType == unitType && unit.UnitId == unitId);
}
