namespace Brinewake.Wire;

/// <summary>Asks for a part of a board. Both ends belong to it and count from 0.</summary>
/// <param name="VersionId">The number of its week, month or season; below 0 for the running one.</param>
public sealed record ReadLeaderboard(string LeaderboardId, int StartIndex, int EndIndex, int VersionId = ReadLeaderboard.Running)
    : ICall<LeaderboardRows>
{
    public const int Running = -1;
    public static string Name => "leaderboard/page";
}
