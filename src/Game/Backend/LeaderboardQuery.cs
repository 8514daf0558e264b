namespace Quarvel.Corvane;

/// <summary>Which places of which list somebody wants to see. An older version is that of an earlier week or month.</summary>
// Waits for leaderboards.
public sealed record LeaderboardQuery(string LeaderboardId, int StartIndex, int EndIndex, bool IsAroundMe = false, int Version = 0);
