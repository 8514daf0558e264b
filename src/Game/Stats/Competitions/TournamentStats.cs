namespace Quarvel.Corvane;

/// <summary>The player's places in weekly and monthly tournaments, and his points for adornments. Only the server counts them.</summary>
public sealed class TournamentStats
{
    public const int Tiers = 7;
    readonly TierCounts singlePlayerWeekly = new(Tiers, "cntSpWeekT", "cspwt");
    readonly TierCounts singlePlayerMonthly = new(Tiers, "cntSpMonthT", "cspmt");
    readonly TierCounts quickmatchWeekly = new(Tiers, "cntQmWeekT", "cqmwt");
    readonly TierCounts quickmatchMonthly = new(Tiers, "cntQmMonthT", "cqmmt");

    public int DecoPointsWeekly { get; private set; }
    public int DecoPointsMonthly { get; private set; }

    public int GetSinglePlayerWeeklyCount(int tier) => singlePlayerWeekly[tier];
    public int GetSinglePlayerMonthlyCount(int tier) => singlePlayerMonthly[tier];
    public int GetQuickmatchWeeklyCount(int tier) => quickmatchWeekly[tier];
    public int GetQuickmatchMonthlyCount(int tier) => quickmatchMonthly[tier];

    public void FromBAAS(Record dictionary) => StoredFields.Read(new RecordReader(dictionary), fields => Visit(fields, isServers: true));
    public void Visit(StoredFields fields) => Visit(fields, isServers: false);

    void Visit(StoredFields fields, bool isServers)
    {
        DecoPointsWeekly = fields.RareNumber(isServers ? "pointsDecoWeekly" : "decoptsw", DecoPointsWeekly);
        DecoPointsMonthly = fields.RareNumber(isServers ? "pointsDecoMonthly" : "decoptsm", DecoPointsMonthly);
        foreach (var tiers in new[] { singlePlayerWeekly, singlePlayerMonthly, quickmatchWeekly, quickmatchMonthly })
            tiers.Visit(fields, isServers);
    }
}
