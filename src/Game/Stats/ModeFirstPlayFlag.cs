namespace Quarvel.Corvane;

/// <summary>The ways to play that a player has tried. Stored as its number.</summary>
[Flags]
public enum ModeFirstPlayFlag
{
    None = 0,
    SinglePlayer = 1,
    QuickMatch = 2,
    PlayWithFriends = 4,
    Elimination = 8,
    LocalMultiplayer = 16,
}
