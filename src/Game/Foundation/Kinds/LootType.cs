namespace Quarvel.Corvane;

/// <summary>Where loot came from. Stored and sent as its number.</summary>
public enum LootType
{
    Grid = 0,
    FUF = 1,
    Replay = 2,
}
