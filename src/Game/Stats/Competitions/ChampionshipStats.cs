namespace Quarvel.Corvane;

/// <summary>A player's championship placements and knockout wins. The server counts them; they are only read here.</summary>
public sealed class ChampionshipStats
{
    readonly Ranks singlePlayerWeekly = new(ChampionshipKeys.ComputerWeek, LeaderboardType.Singleplayer, LeaderboardChampionshipType.Weekly);
    readonly Ranks singlePlayerChampionship =
        new(ChampionshipKeys.ComputerMonth, LeaderboardType.Singleplayer, LeaderboardChampionshipType.Championship);
    readonly Ranks quickMatchWeekly = new(ChampionshipKeys.QuickMatchWeek, LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly);
    readonly Ranks quickMatchChampionship =
        new(ChampionshipKeys.QuickMatchMonth, LeaderboardType.Quickmatch, LeaderboardChampionshipType.Championship);
    readonly Ranks battleRatedChampionship =
        new(ChampionshipKeys.RatedSeason, LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Championship);
    int winsOfFour;
    int winsOfEight;

    public ChampionshipStats() { }
    public ChampionshipStats(Record dictionary) => FromDictionary(dictionary);

    IEnumerable<Ranks> Boards => [singlePlayerWeekly, singlePlayerChampionship, quickMatchWeekly, quickMatchChampionship, battleRatedChampionship];

    public void FromBaasDictionary(Record dictionary) =>
        StoredFields.Read(new RecordReader(dictionary), fields => Visit(fields, isServers: true));

    public void FromDictionary(Record dictionary) => StoredFields.Read(new RecordReader(dictionary), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);
    public void Visit(StoredFields fields) => Visit(fields, isServers: false);

    void Visit(StoredFields fields, bool isServers)
    {
        foreach (var board in Boards)
            board.Visit(fields, isServers);
        var wins = isServers ? ChampionshipKeys.KnockoutWins.Statistic : ChampionshipKeys.KnockoutWins.Told;
        winsOfFour = fields.RareNumber(wins + "4", winsOfFour);
        winsOfEight = fields.RareNumber(wins + "8", winsOfEight);
    }

    public int GetCount(LeaderboardType leaderboardType, LeaderboardChampionshipType championshipType, int tier) => leaderboardType switch
    {
        LeaderboardType.Singleplayer => Pick(singlePlayerWeekly, singlePlayerChampionship, championshipType).GetCount(tier),
        LeaderboardType.Quickmatch => Pick(quickMatchWeekly, quickMatchChampionship, championshipType).GetCount(tier),
        LeaderboardType.BattleRatedMatch => Pick(null, battleRatedChampionship, championshipType).GetCount(tier),
        _ => throw new ArgumentOutOfRangeException(nameof(leaderboardType)),
    };

    public List<ChampionshipMedal> GetMedals(LeaderboardType leaderboardType, LeaderboardChampionshipType championshipType)
    {
        Ranks[]? boards = (leaderboardType, championshipType) switch
        {
            (LeaderboardType.None, LeaderboardChampionshipType.Weekly) => [quickMatchWeekly, singlePlayerWeekly],
            (LeaderboardType.None, LeaderboardChampionshipType.Championship) =>
                [quickMatchChampionship, singlePlayerChampionship, battleRatedChampionship],
            (LeaderboardType.Singleplayer, LeaderboardChampionshipType.Weekly) => [singlePlayerWeekly],
            (LeaderboardType.Singleplayer, LeaderboardChampionshipType.Championship) => [singlePlayerChampionship],
            (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly) => [quickMatchWeekly],
            (LeaderboardType.Quickmatch, LeaderboardChampionshipType.Championship) => [quickMatchChampionship],
            (LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Weekly) => [],
            (LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Championship) => [battleRatedChampionship],
            _ => null,
        };
        if (boards is null)
            Host.Current.Log.Error($"There are no medals for: {leaderboardType} {championshipType}");
        return [.. (boards ?? []).SelectMany(static board => board.GetMedals())];
    }

    public int GetEliminationMatchCount(LeaderboardEliminationMatchType type) => type switch
    {
        LeaderboardEliminationMatchType.FourPlayersWinners => winsOfFour,
        LeaderboardEliminationMatchType.EightPlayersWinners => winsOfEight,
        _ => 0,
    };

    public List<ChampionshipMedal> GetEliminationMatchMedals()
    {
        LeaderboardEliminationMatchType[] kinds = [LeaderboardEliminationMatchType.FourPlayersWinners,
            LeaderboardEliminationMatchType.EightPlayersWinners];
        return [.. kinds.Where(kind => GetEliminationMatchCount(kind) > 0).Select(kind =>
            new ChampionshipMedal(LeaderboardType.EliminationMatch, LeaderboardChampionshipType.None, (int)kind, GetEliminationMatchCount(kind)))];
    }

    static Ranks Pick(Ranks? weekly, Ranks championship, LeaderboardChampionshipType championshipType) => championshipType switch
    {
        LeaderboardChampionshipType.Weekly when weekly is not null => weekly,
        LeaderboardChampionshipType.Championship => championship,
        _ => throw new ArgumentOutOfRangeException(nameof(championshipType)),
    };
}
