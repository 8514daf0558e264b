namespace Quarvel.Corvane;

/// <summary>What else a recorded shot found. Stored and sent as its number.</summary>
public enum ReplaySpecialTile
{
    Default = 0,
    Blueprint = 1,
}
