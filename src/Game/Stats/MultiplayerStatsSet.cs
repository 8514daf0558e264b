namespace Quarvel.Corvane;

/// <summary>Counters of matches against people; the server adds how many of them were of which ranks.</summary>
public sealed class MultiplayerStatsSet : StatsSet
{
    public int TotalPlaysAgainstEnlistedPlayers { get; private set; }
    public int TotalPlaysAgainstOfficerPlayers { get; private set; }
    public int TotalPlaysAgainstHigherOfficerPlayers { get; private set; }

    public override void Add(StatsSet other)
    {
        base.Add(other);
        if (other is not MultiplayerStatsSet people)
            return;
        TotalPlaysAgainstEnlistedPlayers += people.TotalPlaysAgainstEnlistedPlayers;
        TotalPlaysAgainstOfficerPlayers += people.TotalPlaysAgainstOfficerPlayers;
        TotalPlaysAgainstHigherOfficerPlayers += people.TotalPlaysAgainstHigherOfficerPlayers;
    }

    public override void Visit(StoredFields fields)
    {
        base.Visit(fields);
        TotalPlaysAgainstEnlistedPlayers = fields.NumberAsText("tpep", TotalPlaysAgainstEnlistedPlayers, least: 1);
        TotalPlaysAgainstOfficerPlayers = fields.NumberAsText("tpop", TotalPlaysAgainstOfficerPlayers, least: 1);
        TotalPlaysAgainstHigherOfficerPlayers = fields.NumberAsText("tphop", TotalPlaysAgainstHigherOfficerPlayers, least: 1);
    }
}
