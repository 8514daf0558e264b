namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>
    /// What others see of the player beside his score: his record in this way to play, and how reliably he finishes matches.
    /// </summary>
    public static Record GetLeaderboardExtraData(GameType gameType)
    {
        var data = new Record();
        if (Instance.CombinedStatistics.Statistics.ToData(gameType) is { Count: > 0 } statistics)
            data["zpd_statistics"] = QVZipper.ZipObject(statistics);
        data["xtra"] = new Record
        {
            ["hhg"] = UnitRecord.Text(Honor.FinishedGames), ["hdg"] = UnitRecord.Text(Honor.UnfinishedGames),
            ["hsg"] = UnitRecord.Text(Honor.SurrenderedGames),
        };
        return data;
    }
}
