namespace Quarvel.Corvane;

/// <summary>
/// The player's lifetime record: a set of counters for each difficulty, composition and rule type against the computer. Games against
/// people get theirs when they can be played.
/// </summary>
public sealed class Statistics
{
    internal const string Key = "Statistics_2_1";
    const string Version = "Version21";
    static readonly string[] firstHalf = ["sp", "trnmnt", "chmshp", "graphs"];
    readonly Dictionary<(Difficulty, FleetSetupType, RuleType), StatsSet> singlePlayer = [];

    /// <summary>What a newer version wrote and this one does not know is kept as it is.</summary>
    Record stored = [];

    /// <summary>Matches of two people at one screen; nothing else is counted of them.</summary>
    public int HotseatGamesTotal { get; private set; }
    public int TotalBlueprintsFound { get; set; }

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

    public void Save()
    {
        StoredDocument.Write(Key, ToData());
        PlayerPrefsWrapper.Save();
    }

    public void Load()
    {
        if (StoredDocument.Open(Key) is { Entries.Count: > 0 } data)
            FromData(data);
    }

    /// <summary>The record for the server, which keeps it in two halves: 1 and 2; any number below 0 stands for both.</summary>
    public Record ToData(int part)
    {
        var data = ToData();
        return part < 0 ? data : new Record(data.Where(entry => entry.Key == "version" || firstHalf.Contains(entry.Key) == (part == 1)));
    }

    /// <summary>Takes a half, or the whole, in place of the own one.</summary>
    public void FromData(Record data, int part)
    {
        if (!Version.Equals(data.GetValueOrDefault("version")))
        {
            Host.Current.Log.Info("Wrong statistics version, don't save! Should be: " + Version);
            return;
        }
        var whole = new Record(part < 0 ? data : ToData(3 - part));
        foreach (var (key, value) in data)
            whole[key] = value;
        singlePlayer.Clear();
        FromData(new RecordReader(whole));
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

    void FromData(RecordReader data)
    {
        stored = data.Entries;
        foreach (var (difficulty, fleets) in Numbered(data.Part("sp"), "d"))
        {
            foreach (var (fleet, rules) in Numbered(fleets, "fst"))
            {
                foreach (var (rule, counters) in Numbered(rules, "rt"))
                    singlePlayer[((Difficulty)difficulty, (FleetSetupType)fleet, (RuleType)rule)] = new StatsSet(counters);
            }
        }
        TotalBlueprintsFound = data.Part("g").Int("tbpf", 0);
        HotseatGamesTotal = data.Part("mp").Part("hs").Int("gt", 0);

        static IEnumerable<(int Number, RecordReader Value)> Numbered(RecordReader record, string kind)
        {
            foreach (var key in record.Entries.Keys)
            {
                if (key.StartsWith(kind, StringComparison.Ordinal) && int.TryParse(key.AsSpan(kind.Length), out var number))
                    yield return (number, record.Part(key));
            }
        }
    }
}
