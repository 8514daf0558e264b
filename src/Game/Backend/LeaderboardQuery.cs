namespace Quarvel.Corvane;

/// <summary>Which part of which board somebody wants to see. Both ends belong to it and count from 0.</summary>
/// <param name="IsAroundMe">The own place with its neighbours instead.</param>
/// <param name="Version">The number of an earlier week, month or season.</param>
public sealed record LeaderboardQuery(
    string LeaderboardId, int StartIndex, int EndIndex, bool IsAroundMe = false, int Version = ReadLeaderboard.Running)
{
    /// <summary>The rows of the player and his friends alone.</summary>
    public bool IsAmongFriends { get; init; }
}
