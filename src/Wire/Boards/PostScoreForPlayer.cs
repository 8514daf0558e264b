namespace Brinewake.Wire;

/// <summary>Sets somebody else's score. Only a server that trusts this game takes it.</summary>
// Waits for leaderboards: the server takes none yet
public sealed record PostScoreForPlayer(string LeaderboardId, int Score, string PlayerId) : ICall<Done>
{
    public static string Name => "PostScoreForPlayer";
}
