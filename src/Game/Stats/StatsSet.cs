namespace Quarvel.Corvane;

/// <summary>The counters of one slice of play, such as one difficulty, composition and rule type.</summary>
public sealed class StatsSet
{
    const int KindsOfDefeat = 7;
    readonly int[] defeatsSuffered = new int[KindsOfDefeat];
    readonly int[] defeatsCaused = new int[KindsOfDefeat];

    public StatsSet() { }
    public StatsSet(Record dictionary) => FromDictionary(dictionary);

    public int Wins { get; set; }
    public int Losses { get; set; }
    public int Draws { get; set; }
    public long Hits { get; set; }

    /// <summary>A shot that found loot is a miss, too.</summary>
    public long Misses { get; set; }
    public int BestScore { get; set; }
    public long TotalScore { get; set; }
    public int MostWinsInARow { get; set; }
    public int MostLossesInARow { get; set; }
    public int RunningWinsInARow { get; set; }
    public int RunningLossesInARow { get; set; }
    public int DominationVictories { get; set; }
    public int GreaterDominationVictories { get; set; }
    public int FirstShotHits { get; set; }
    public int ShipsSunkInRoundOne { get; set; }

    /// <summary>Turns; below 0 while there is no game.</summary>
    public int LongestGame { get; set; } = -1;
    public int FastestGame { get; set; } = -1;
    public int CountVictoryMedals { get; set; }
    public int CountMedalOfHonor { get; set; }
    public int CountGreaterMedalOfHonor { get; set; }
    public int KeepDistanceGames { get; set; }
    public int BattleRating { get; set; } = -1;
    public int BestBattleRating { get; set; } = -1;

    public int TotalGames => Wins + Losses + Draws;
    public long TotalShots => Hits + Misses;
    public float AverageScore => TotalGames < 1 ? -1 : TotalScore / (float)TotalGames;
    public float WinRate => TotalGames < 1 ? -1 : Wins / (float)TotalGames;
    public float HitRate => TotalShots < 1 ? -1 : Hits / (float)TotalShots;

    public void AddDefeatSuffered(DefeatType type) => Count(defeatsSuffered, type);
    public void AddDefeatCaused(DefeatType type) => Count(defeatsCaused, type);
    public int GetDefeatsSuffered(DefeatType type) => Get(defeatsSuffered, type);
    public int GetDefeatsCaused(DefeatType type) => Get(defeatsCaused, type);

    public void FromDictionary(Record dictionary)
    {
        var reader = new RecordReader(dictionary);
        Wins = reader.Int("w", Wins);
        Losses = reader.Int("l", Losses);
        Draws = reader.Int("d", Draws);
        Hits = reader.Long("h", Hits);
        Misses = reader.Long("m", Misses);
        BestScore = reader.Int("bs", BestScore);
        TotalScore = reader.Long("ts", TotalScore);
        MostWinsInARow = reader.Int("mwr", MostWinsInARow);
        MostLossesInARow = reader.Int("mlr", MostLossesInARow);
        RunningWinsInARow = reader.Int("rwr", RunningWinsInARow);
        RunningLossesInARow = reader.Int("rlr", RunningLossesInARow);
        DominationVictories = reader.Int("dv", DominationVictories);
        GreaterDominationVictories = reader.Int("gdv", GreaterDominationVictories);
        FirstShotHits = reader.Int("fsh", FirstShotHits);
        ShipsSunkInRoundOne = reader.Int("tssr1", ShipsSunkInRoundOne);
        LongestGame = reader.Int("lg", LongestGame);
        FastestGame = reader.Int("fg", FastestGame);
        KeepDistanceGames = reader.Int("rxkd", KeepDistanceGames);
        BestBattleRating = reader.Int("bestbr", BestBattleRating);
        BattleRating = reader.Int("br", BattleRating);
        CountVictoryMedals = reader.Int("c_vm", CountVictoryMedals);
        CountMedalOfHonor = reader.Int("c_moh", CountMedalOfHonor);
        CountGreaterMedalOfHonor = reader.Int("c_gmoh", CountGreaterMedalOfHonor);
        Read(reader.List("dft_sfd"), defeatsSuffered);
        Read(reader.List("dft_csd"), defeatsCaused);
    }

    public Record ToDictionary()
    {
        var record = new Record();
        foreach (var (key, value, least) in new (string, long, long)[]
        {
            ("w", Wins, 1), ("l", Losses, 1), ("d", Draws, 1), ("h", Hits, 1), ("m", Misses, 1), ("bs", BestScore, 1), ("ts", TotalScore, 1),
            ("mwr", MostWinsInARow, 1), ("mlr", MostLossesInARow, 1), ("rwr", RunningWinsInARow, 1), ("rlr", RunningLossesInARow, 1),
            ("dv", DominationVictories, 1), ("gdv", GreaterDominationVictories, 1), ("fsh", FirstShotHits, 1), ("tssr1", ShipsSunkInRoundOne, 1),
            ("lg", LongestGame, 0), ("fg", FastestGame, 0), ("rxkd", KeepDistanceGames, 1), ("bestbr", BestBattleRating, 0), ("br", BattleRating, 0),
        })
        {
            if (value >= least)
                record[key] = value.ToString(System.Globalization.CultureInfo.InvariantCulture);
        }
        record.AddIfNotZero("c_vm", CountVictoryMedals);
        record.AddIfNotZero("c_moh", CountMedalOfHonor);
        record.AddIfNotZero("c_gmoh", CountGreaterMedalOfHonor);
        record.AddIfNotZero("dft_sfd", defeatsSuffered);
        record.AddIfNotZero("dft_csd", defeatsCaused);
        return record;
    }

    /// <summary>Both sets together. Running streaks and the current rating belong to one set and do not add up.</summary>
    public StatsSet Sum(StatsSet other)
    {
        var sum = new StatsSet
        {
            Wins = Wins + other.Wins,
            Losses = Losses + other.Losses,
            Draws = Draws + other.Draws,
            Hits = Hits + other.Hits,
            Misses = Misses + other.Misses,
            TotalScore = TotalScore + other.TotalScore,
            DominationVictories = DominationVictories + other.DominationVictories,
            GreaterDominationVictories = GreaterDominationVictories + other.GreaterDominationVictories,
            FirstShotHits = FirstShotHits + other.FirstShotHits,
            ShipsSunkInRoundOne = ShipsSunkInRoundOne + other.ShipsSunkInRoundOne,
            CountVictoryMedals = CountVictoryMedals + other.CountVictoryMedals,
            CountMedalOfHonor = CountMedalOfHonor + other.CountMedalOfHonor,
            CountGreaterMedalOfHonor = CountGreaterMedalOfHonor + other.CountGreaterMedalOfHonor,
            KeepDistanceGames = KeepDistanceGames + other.KeepDistanceGames,
            BestScore = Math.Max(BestScore, other.BestScore),
            MostWinsInARow = Math.Max(MostWinsInARow, other.MostWinsInARow),
            MostLossesInARow = Math.Max(MostLossesInARow, other.MostLossesInARow),
            LongestGame = Math.Max(LongestGame, other.LongestGame),
            BestBattleRating = Math.Max(BestBattleRating, other.BestBattleRating),
            FastestGame = FastestGame < 1 ? other.FastestGame : other.FastestGame < 1 ? FastestGame : Math.Min(FastestGame, other.FastestGame),
        };
        for (var i = 0; i < KindsOfDefeat; i++)
        {
            sum.defeatsSuffered[i] = defeatsSuffered[i] + other.defeatsSuffered[i];
            sum.defeatsCaused[i] = defeatsCaused[i] + other.defeatsCaused[i];
        }
        return sum;
    }

    public void GetRunningStats(StatsSet source) => (RunningWinsInARow, RunningLossesInARow) = (source.RunningWinsInARow, source.RunningLossesInARow);

    static void Read(List<object?> list, int[] into)
    {
        for (var i = 0; i < Math.Min(list.Count, into.Length); i++)
            into[i] = QVHelper.SafeIntCast(list[i]);
    }

    static void Count(int[] defeats, DefeatType type)
    {
        if (type is >= DefeatType.NobleDefeat and <= DefeatType.Annihilation)
            defeats[(int)type - 1]++;
    }

    static int Get(int[] defeats, DefeatType type) => type is >= DefeatType.NobleDefeat and <= DefeatType.Annihilation ? defeats[(int)type - 1] : 0;
}
