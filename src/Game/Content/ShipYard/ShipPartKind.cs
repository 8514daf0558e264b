namespace Quarvel.Corvane;

/// <summary>What a moving part of a ship can do.</summary>
public enum ShipPartKind
{
    Turret,
    Aircraft,
    Helicopter,
    Crane,
    Rocket,
}
