namespace Brinewake.Wire;

/// <summary>Tells the scores that the player has reached against the computer without a line: below "lbt1" a record for each week.</summary>
public sealed record ProcessOfflineScores(Record Scores) : ICall<Done>
{
    public static string Name => "ProcessOfflineScores";
}
