namespace Brinewake.Wire;

/// <summary>Asks for the player's own row with its neighbours. Who is not in the board gets its top.</summary>
/// <param name="Neighbours">On each side.</param>
/// <param name="VersionId">As that of <see cref="ReadLeaderboard"/>.</param>
public sealed record ReadOwnPlace(string LeaderboardId, int Neighbours = 12, int VersionId = ReadLeaderboard.Running) : ICall<LeaderboardRows>
{
    public static string Name => "leaderboard/view";
}
