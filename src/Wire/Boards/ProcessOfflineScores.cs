namespace Brinewake.Wire;

/// <summary>Tells the scores that the player has reached without a line.</summary>
// Waits for leaderboards: the server takes none yet
public sealed record ProcessOfflineScores(Record Scores) : ICall<Done>
{
    public static string Name => "ProcessOfflineScores";
}
