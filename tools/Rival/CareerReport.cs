namespace Brinewake.Rival;

/// <summary>What the player has gained so far. Two devices of one player must tell the same.</summary>
/// <param name="Unsent">Universal blueprints of which the server has not heard.</param>
/// <param name="IsInMatch">Whether a match waits to be continued.</param>
/// <param name="Kept">What the server keeps of him, as it stands here.</param>
sealed record CareerReport(int Matches, int Wins, long Score, long Experience, Record Balances, int Unsent, bool IsInMatch, Record Kept)
{
    public static CareerReport Take()
    {
        var profile = Quarvel.Corvane.Profile.Instance;
        var total = StatsSet.SumOf([.. profile.Statistics.SinglePlayer.Sets]);
        var balances = new Record
        {
            ["gold"] = (long)GoldCurrency.Amount, ["coins"] = (long)EventCoinCurrency.Amount,
            ["tickets"] = (long)BattleRatedGameTicketCurrency.Amount, ["blueprints"] = (long)FreeBlueprintCurrency.Amount,
        };
        return new(
            total.TotalGames, total.Wins, total.TotalScore, profile.ExperiencePoints, balances, FoundBlueprints.Count,
            GSMSinglePlayer.HasSnapshot(), KeptDocuments.Make().Write());
    }
}
