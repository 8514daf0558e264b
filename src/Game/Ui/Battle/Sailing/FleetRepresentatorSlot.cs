using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The place of a ship's middle in its fleet, in cells: to starboard and ahead. Who comes later begins some seconds after the first.
/// </summary>
public sealed record FleetRepresentatorSlot(UnitType UnitType, float Starboard, float Ahead, float AnimationDelay = 0)
{
    public Vector2 Place => new(Starboard, Ahead);
}
