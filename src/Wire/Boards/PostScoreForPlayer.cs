namespace Brinewake.Wire;

/// <summary>Sets somebody else's score. Ours refuses it, as it does all calls that it does not know: no game decides for others.</summary>
public sealed record PostScoreForPlayer(string LeaderboardId, int Score, string PlayerId) : ICall<Done>
{
    public static string Name => "PostScoreForPlayer";
}
