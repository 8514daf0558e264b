namespace Brinewake.Server.Matches;

/// <summary>As what a quick match has counted.</summary>
enum QuickKind
{
    /// <summary>Nobody has seen it, and there were too many such.</summary>
    Doubtful,
    Unranked,
    Ranked,
    Qualifying,
}
