namespace Brinewake.Wire;

/// <summary>Tells the scores that the player has reached against the computer without a line: below "lbt1" a record for each week.</summary>
public sealed record ProcessOfflineScores(Record Scores) : Finds, ICall<ReportFinds.Answer>
{
    public static string Name => "ProcessOfflineScores";
}
