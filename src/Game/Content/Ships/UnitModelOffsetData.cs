using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// How far the models of some ships lie off the middle of their cells, on boards and under way, in cells. Those of our own yard need no
/// entry; content that brings others adds them.
/// </summary>
public static class UnitModelOffsetData
{
    static List<(ShipDesign Ship, Vector3 Offset)>? offsets;

    /// <summary>
    /// The first entry of a ship counts. Who asks for the usual ship of a fleet gets the first of its kind, whichever number it has.
    /// </summary>
    public static List<(ShipDesign Ship, Vector3 Offset)> Offsets => offsets ??= [];

    public static Vector3 GetUnitModelOffsetPosition(ShipDesign ship) =>
        Offsets.Find(entry => (entry.Ship.Unit, entry.Ship.Fleet) == (ship.Unit, ship.Fleet) && (ship.Id < 1 || entry.Ship.Id == ship.Id)).Offset;
}
