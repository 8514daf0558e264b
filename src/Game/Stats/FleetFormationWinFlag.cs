namespace Quarvel.Corvane;

/// <summary>The compositions with which a player has won. Stored as its number.</summary>
[Flags]
public enum FleetFormationWinFlag
{
    None = 0,
    Standard = 1,
    Classic = 2,
    Russian = 4,
    All = Standard | Classic | Russian,
}
