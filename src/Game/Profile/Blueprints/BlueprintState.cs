namespace Quarvel.Corvane;

/// <summary>How far a ship's plans have come, and whether the player knows. Stored and sent as its number.</summary>
public enum BlueprintState
{
    None = 0,
    New = 1,
    Unlocked = 2,
    UnlockedAndWatched = 3,
}
