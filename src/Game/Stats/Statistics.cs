namespace Quarvel.Corvane;

/// <summary>
/// The player's lifetime record: a set of counters for each difficulty, composition and rule type against the computer. Games against
/// people get theirs when they can be played.
/// </summary>
public sealed class Statistics
{
    const string Key = "Statistics_2_1";
    const string Version = "Version21";
    readonly Dictionary<(Difficulty, FleetSetupType, RuleType), StatsSet> singlePlayer = [];

    /// <summary>What a newer version wrote and this one does not know is kept as it is.</summary>
    Record stored = [];

    /// <summary>Matches of two people at one screen; nothing else is counted of them.</summary>
    public int HotseatGamesTotal { get; private set; }
    public int TotalBlueprintsFound { get; private set; }

    /// <summary>Games won against the computer at any level.</summary>
    public int GamesWon => singlePlayer.Values.Sum(static set => set.Wins);
    public int GamesTotal => singlePlayer.Values.Sum(static set => set.TotalGames);

    /// <summary>All games of one difficulty together, or of all.</summary>
    public StatsSet GetTotal(Difficulty? difficulty = null) =>
        singlePlayer.Where(entry => difficulty is null || entry.Key.Item1 == difficulty).Aggregate(new StatsSet(), static (sum, entry) => sum.Sum(entry.Value));

    public StatsSet? GetStatsSet(GameType gameType, FleetSetupType fleetSetupType, RuleType ruleType, Difficulty difficulty)
    {
        if (gameType != GameType.SinglePlayer || difficulty is < Difficulty.Easy or > Difficulty.Hard || !Enum.IsDefined(ruleType) || ruleType == RuleType.None ||
            fleetSetupType is < FleetSetupType.Standard or > FleetSetupType.Russian)
        {
            Host.Current.Log.Warning($"There's no stats set for {gameType} {difficulty} {fleetSetupType} {ruleType}!");
            return null;
        }
        var slice = (difficulty, fleetSetupType, ruleType);
        if (!singlePlayer.TryGetValue(slice, out var set))
            singlePlayer[slice] = set = new StatsSet();
        return set;
    }

    public void CountHotseatGame() => HotseatGamesTotal++;

    /// <summary>Counts a finished match.</summary>
    public void ProcessFinalResults(FinalResultData results)
    {
        var setup = GameSetup.Instance;
        TotalBlueprintsFound += results.Loot.Sum(static loot => loot.Amount);
        if (results.Player is not { } player || GetStatsSet(setup.GameType, setup.FleetSetupType, setup.RuleType, setup.Difficulty) is not { } set)
            return;
        if (setup.RuleSetExtensionKeepDistance)
            set.KeepDistanceGames++;
        var shots = player.Opponent!.Grid.GetGridMarkerCount();
        set.Hits += shots.Hits;
        set.Misses += shots.Misses;
        if (set.FastestGame < 0 || results.Turn < set.FastestGame)
            set.FastestGame = results.Turn;
        else
            set.LongestGame = Math.Max(set.LongestGame, results.Turn);
        CountOutcome(set, results, player, setup);
        set.TotalScore += results.Score;
        set.BestScore = Math.Max(set.BestScore, results.Score);
        if (GameStateManager.Instance.RunningStats is not { } running)
            return;
        if (running.FirstShotHit)
            set.FirstShotHits++;
        set.ShipsSunkInRoundOne += running.ShipsSunkFirstRound;
    }

    /// <summary>A match that was left ends the streak once it had begun.</summary>
    public void ProcessAbortedResults(FinalResultData results)
    {
        var setup = GameSetup.Instance;
        if (setup.GameType != GameType.SinglePlayer || GameStateManager.Instance.CurrentGameState < GameState.PreparePlayer1Turn ||
            results.AbortReason is AbortReason.SystemError or AbortReason.OpponentSurrendered)
            return;
        if (GetStatsSet(setup.GameType, setup.FleetSetupType, setup.RuleType, setup.Difficulty) is { } set)
            set.RunningWinsInARow = 0;
    }

    public void Save()
    {
        StoredDocument.Write(Key, ToData());
        PlayerPrefsWrapper.Save();
    }

    public void Load()
    {
        if (StoredDocument.ReadRecord(Key) is { Count: > 0 } data)
            FromData(data);
    }

    public Record ToData()
    {
        var difficulties = new Record();
        foreach (var ((difficulty, fleet, rule), set) in singlePlayer.OrderBy(static entry => entry.Key))
        {
            if (set.ToDictionary() is { Count: > 0 } counters)
                Below(Below(difficulties, "d", (int)difficulty), "fst", (int)fleet)[Key("rt", (int)rule)] = counters;
        }
        var data = new Record(stored) { ["version"] = Version };
        if (difficulties.Count > 0)
            data["sp"] = difficulties;
        var general = new Record(data.GetValueOrDefault("g") as Record ?? new Record { ["adsc"] = "0", ["vdw"] = "0" }) { ["tbpf"] = UnitRecord.Text(TotalBlueprintsFound) };
        data["g"] = general;
        data["mp"] = new Record(data.GetValueOrDefault("mp") as Record ?? []) { ["hs"] = new Record { ["gt"] = UnitRecord.Text(HotseatGamesTotal) } };
        return data;

        static Record Below(Record record, string kind, int number)
        {
            if (record.GetValueOrDefault(Key(kind, number)) is not Record below)
                record[Key(kind, number)] = below = [];
            return below;
        }

        static string Key(string kind, int number) => kind + UnitRecord.Text(number);
    }

    void FromData(Record data)
    {
        stored = data;
        foreach (var (difficulty, fleets) in Numbered(data.GetValueOrDefault("sp"), "d"))
        {
            foreach (var (fleet, rules) in Numbered(fleets, "fst"))
            {
                foreach (var (rule, counters) in Numbered(rules, "rt"))
                    singlePlayer[((Difficulty)difficulty, (FleetSetupType)fleet, (RuleType)rule)] = new StatsSet(counters);
            }
        }
        TotalBlueprintsFound = new RecordReader(data.GetValueOrDefault("g") as Record ?? []).Int("tbpf", 0);
        var multiPlayer = data.GetValueOrDefault("mp") as Record ?? [];
        HotseatGamesTotal = new RecordReader(multiPlayer.GetValueOrDefault("hs") as Record ?? []).Int("gt", 0);

        static IEnumerable<(int Number, Record Value)> Numbered(object? record, string kind)
        {
            foreach (var (key, value) in record as Record ?? [])
            {
                if (value is Record below && key.StartsWith(kind, StringComparison.Ordinal) && int.TryParse(key.AsSpan(kind.Length), out var number))
                    yield return (number, below);
            }
        }
    }

    static void CountOutcome(StatsSet set, FinalResultData results, Player player, GameSetup setup)
    {
        if (results.GameOverResult == GameOverResult.Draw)
            set.Draws++;
        else if (results.GameOverResult == GameOverResult.Loss)
        {
            set.AddDefeatSuffered(results.ScoreResult.DefeatSuffered);
            set.Losses++;
            set.RunningWinsInARow = 0;
            set.MostLossesInARow = Math.Max(set.MostLossesInARow, ++set.RunningLossesInARow);
        }
        else
        {
            set.AddDefeatCaused(results.ScoreResult.DefeatCaused);
            set.Wins++;
            set.RunningLossesInARow = 0;
            set.MostWinsInARow = Math.Max(set.MostWinsInARow, ++set.RunningWinsInARow);
            CountStreakMedals(set);
            if (player.RemainingShips == player.TotalShips)
                set.GreaterDominationVictories++;
            else if (player.RemainingShips >= (setup.FleetSetupType == FleetSetupType.Russian ? 5 : 3))
                set.DominationVictories++;
        }
    }

    static void CountStreakMedals(StatsSet set)
    {
        if (set.RunningWinsInARow % 3 == 0)
            set.CountVictoryMedals++;
        if (set.RunningWinsInARow % 10 == 0)
            set.CountMedalOfHonor++;
        if (set.RunningWinsInARow % 25 == 0)
            set.CountGreaterMedalOfHonor++;
    }
}
