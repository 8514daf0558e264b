namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>
    /// What others see of the player beside his score: his record in this way to play, and how reliably he finishes matches.
    /// </summary>
    public static Record GetLeaderboardExtraData(GameType gameType)
    {
        var data = new Record();
        // Waits for the career: the records of matches against people
        if (gameType == GameType.SinglePlayer)
        {
            var statistics = Instance.Statistics.ToData();
            string[] parts = ["sp", "trnmnt", "chmshp"];
            data["zpd_statistics"] = QVZipper.ZipObject(new Record(parts.Where(statistics.ContainsKey)
                .Select(part => KeyValuePair.Create(part, statistics[part]))));
        }
        data["xtra"] = new Record
        {
            ["hhg"] = UnitRecord.Text(Honor.FinishedGames), ["hdg"] = UnitRecord.Text(Honor.UnfinishedGames),
            ["hsg"] = UnitRecord.Text(Honor.SurrenderedGames),
        };
        return data;
    }
}
