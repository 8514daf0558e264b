namespace Quarvel.Corvane;

/// <summary>How far a beginner's opponent stood above him. Stored and sent as its number.</summary>
public enum SwashbucklerTier
{
    None = 0,
    Gold = 1,
    Silver = 2,
}
