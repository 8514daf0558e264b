/*
 * Holds the counters of one slice of play, stores and reads them, adds sets together and gives
 * single figures by their type. Visit is the one list of stored fields and serves both
 * FromDictionary and ToDictionary. SumOf starts from an empty set and calls Add for each given
 * one, which is how the totals over modes and choices arise. Rates and averages are worked out
 * from the counters on demand and are never stored. GetValue returns each figure boxed in its own
 * number type; finished, unfinished and surrendered games come from Honor and so do not depend on
 * the set asked.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>The counters of one slice of play, such as one difficulty, composition and rule type.</summary>
public class StatsSet : IStatsPart
{
    /// <summary>
    /// Length of both arrays below. A defeat is kept at its number less 1, so the numbers from
    /// NobleDefeat to Annihilation must lie within 1 to 7; a further kind needs a larger value
    /// here, or Count runs past the end.
    /// </summary>
    const int KindsOfDefeat = 7;
    readonly int[] defeatsSuffered = new int[KindsOfDefeat];
    readonly int[] defeatsCaused = new int[KindsOfDefeat];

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
    /// <summary>
    /// Fewest turns of a game, -1 while there is none. Add treats anything below 1 as none, since a
    /// plain minimum would let -1 win over every real game.
    /// </summary>
    public int FastestGame { get; set; } = -1;
    public int CountVictoryMedals { get; set; }
    public int CountMedalOfHonor { get; set; }
    public int CountGreaterMedalOfHonor { get; set; }
    public int KeepDistanceGames { get; set; }
    /// <summary>
    /// The rating as it stands now. Add skips it, so a set made by SumOf keeps the -1 here, while
    /// BestBattleRating is carried over as a maximum.
    /// </summary>
    public int BattleRating { get; set; } = -1;
    public int BestBattleRating { get; set; } = -1;

    public int TotalGames => Wins + Losses + Draws;
    public long TotalShots => Hits + Misses;
    /// <summary>
    /// -1 marks a set without games, as an average of 0 could also be a real result. The cast keeps
    /// the fraction that dividing whole numbers would drop.
    /// </summary>
    public float AverageScore => TotalGames < 1 ? -1 : TotalScore / (float)TotalGames;
    /// <summary>
    /// A fraction, with draws in the divisor: 6 wins, 2 losses and 2 draws give 0.6.
    /// Statistics.WinRate leaves out draws between people and would give 0.75 for the same matches.
    /// </summary>
    public float WinRate => TotalGames < 1 ? -1 : Wins / (float)TotalGames;
    public float HitRate => TotalShots < 1 ? -1 : Hits / (float)TotalShots;

    /// <summary>
    /// A set is the end of a branch and yields itself, so StatsByKind can gather the sets at any
    /// depth in the same way.
    /// </summary>
    public IEnumerable<StatsSet> Sets => [this];

    public void AddDefeatSuffered(DefeatType type) => Count(defeatsSuffered, type);
    public void AddDefeatCaused(DefeatType type) => Count(defeatsCaused, type);
    public int GetDefeatsSuffered(DefeatType type) => Get(defeatsSuffered, type);
    public int GetDefeatsCaused(DefeatType type) => Get(defeatsCaused, type);

    public void FromDictionary(Record dictionary) => StoredFields.Read(new RecordReader(dictionary), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    /// <summary>
    /// Each field hands its present value over and takes back what is returned, so reading and
    /// writing share the same keys. Renaming a key would leave figures stored under the old one
    /// unread.
    /// </summary>
    public virtual void Visit(StoredFields fields)
    {
        // The argument least is one above the value a field starts with: 1 for counters that start
        // at 0, and 0 for lengths and ratings that start at -1. A new field should keep to that
        // pairing.
        Wins = fields.NumberAsText("w", Wins, least: 1);
        Losses = fields.NumberAsText("l", Losses, least: 1);
        Draws = fields.NumberAsText("d", Draws, least: 1);
        Hits = fields.NumberAsText("h", Hits, least: 1);
        Misses = fields.NumberAsText("m", Misses, least: 1);
        BestScore = fields.NumberAsText("bs", BestScore, least: 1);
        TotalScore = fields.NumberAsText("ts", TotalScore, least: 1);
        MostWinsInARow = fields.NumberAsText("mwr", MostWinsInARow, least: 1);
        MostLossesInARow = fields.NumberAsText("mlr", MostLossesInARow, least: 1);
        RunningWinsInARow = fields.NumberAsText("rwr", RunningWinsInARow, least: 1);
        RunningLossesInARow = fields.NumberAsText("rlr", RunningLossesInARow, least: 1);
        DominationVictories = fields.NumberAsText("dv", DominationVictories, least: 1);
        GreaterDominationVictories = fields.NumberAsText("gdv", GreaterDominationVictories, least: 1);
        FirstShotHits = fields.NumberAsText("fsh", FirstShotHits, least: 1);
        ShipsSunkInRoundOne = fields.NumberAsText("tssr1", ShipsSunkInRoundOne, least: 1);
        LongestGame = fields.NumberAsText("lg", LongestGame, least: 0);
        FastestGame = fields.NumberAsText("fg", FastestGame, least: 0);
        KeepDistanceGames = fields.NumberAsText("rxkd", KeepDistanceGames, least: 1);
        BestBattleRating = fields.NumberAsText("bestbr", BestBattleRating, least: 0);
        BattleRating = fields.NumberAsText("br", BattleRating, least: 0);
        CountVictoryMedals = fields.RareNumber("c_vm", CountVictoryMedals);
        CountMedalOfHonor = fields.RareNumber("c_moh", CountMedalOfHonor);
        CountGreaterMedalOfHonor = fields.RareNumber("c_gmoh", CountGreaterMedalOfHonor);
        // The arrays are passed themselves and nothing is assigned, so reading has to fill them in
        // place.
        fields.RareNumbers("dft_sfd", defeatsSuffered);
        fields.RareNumbers("dft_csd", defeatsCaused);
    }

    /// <summary>Names a nation's kind of ship where figures are kept for each, such as ft2ut4.</summary>
    public static string GetUnitKeys(FleetType fleetType, UnitType unitType) =>
        string.Create(CultureInfo.InvariantCulture, $"ft{(int)fleetType}ut{(int)unitType}");

    /// <summary>
    /// The result is a new plain StatsSet, so the given sets stay unchanged and only the Add of
    /// this class runs, even for sets of a derived type. Without any sets all counts are 0 and the
    /// rates -1.
    /// </summary>
    public static StatsSet SumOf(IEnumerable<StatsSet> sets)
    {
        var sum = new StatsSet();
        foreach (var set in sets)
            sum.Add(set);
        return sum;
    }

    /// <summary>Running streaks and the current rating belong to one set and do not add up.</summary>
    public virtual void Add(StatsSet other)
    {
        Wins += other.Wins;
        Losses += other.Losses;
        Draws += other.Draws;
        Hits += other.Hits;
        Misses += other.Misses;
        TotalScore += other.TotalScore;
        DominationVictories += other.DominationVictories;
        GreaterDominationVictories += other.GreaterDominationVictories;
        FirstShotHits += other.FirstShotHits;
        ShipsSunkInRoundOne += other.ShipsSunkInRoundOne;
        CountVictoryMedals += other.CountVictoryMedals;
        CountMedalOfHonor += other.CountMedalOfHonor;
        CountGreaterMedalOfHonor += other.CountGreaterMedalOfHonor;
        KeepDistanceGames += other.KeepDistanceGames;
        // Records are compared, not added: best streaks of 5 and 3 wins in two sets make 5, as no
        // one won 8 in a row. The starting -1 of lengths and ratings loses to any real value.
        BestScore = Math.Max(BestScore, other.BestScore);
        MostWinsInARow = Math.Max(MostWinsInARow, other.MostWinsInARow);
        MostLossesInARow = Math.Max(MostLossesInARow, other.MostLossesInARow);
        LongestGame = Math.Max(LongestGame, other.LongestGame);
        BestBattleRating = Math.Max(BestBattleRating, other.BestBattleRating);
        // Takes the other's value when this set has none, or when the other has a real and smaller
        // one. From -1, adding 12 gives 12, then 9 gives 9, and then -1 leaves 9.
        if (FastestGame < 1 || other.FastestGame >= 1 && other.FastestGame < FastestGame)
            FastestGame = other.FastestGame;
        for (var i = 0; i < KindsOfDefeat; i++)
        {
            defeatsSuffered[i] += other.defeatsSuffered[i];
            defeatsCaused[i] += other.defeatsCaused[i];
        }
    }

    /// <summary>
    /// Copies from the source into this set, overwriting both streaks, despite the name.
    /// Statistics.Sum uses it to carry on the streaks of the present record.
    /// </summary>
    public void GetRunningStats(StatsSet source) => (RunningWinsInARow, RunningLossesInARow) = (source.RunningWinsInARow, source.RunningLossesInARow);

    /// <summary>One figure: an int, a long or a float; <see cref="Statistics.StatisticDoesntExistError"/> for what no set counts.</summary>
    public object GetValue(StatisticsType statisticsType, DefeatType defeatType = DefeatType.None) => statisticsType switch
    {
        StatisticsType.FinishedGames => (object)Honor.FinishedGames,
        StatisticsType.UnfinishedGames => Honor.UnfinishedGames,
        StatisticsType.SurrenderedGames => Honor.SurrenderedGames,
        StatisticsType.TotalScore => TotalScore,
        StatisticsType.BestScore => BestScore,
        StatisticsType.AverageScore => AverageScore,
        StatisticsType.TotalGames => TotalGames,
        StatisticsType.Wins => Wins,
        StatisticsType.Losses => Losses,
        StatisticsType.WinRate => WinRate,
        StatisticsType.LongestWinStreak => MostWinsInARow,
        StatisticsType.LongestLossStreak => MostLossesInARow,
        StatisticsType.TotalShots => TotalShots,
        StatisticsType.Hits => Hits,
        StatisticsType.Misses => Misses,
        StatisticsType.HitRate => HitRate,
        StatisticsType.FirstShotHits => FirstShotHits,
        StatisticsType.FirstTurnSunk => ShipsSunkInRoundOne,
        StatisticsType.DominationVictories => DominationVictories,
        StatisticsType.GreaterDominationVictories => GreaterDominationVictories,
        StatisticsType.ShortestGame => FastestGame,
        StatisticsType.LongestGame => LongestGame,
        StatisticsType.DefeatSuffered => GetDefeatsSuffered(defeatType),
        StatisticsType.DefeatCaused => GetDefeatsCaused(defeatType),
        StatisticsType.Draw => Draws,
        StatisticsType.CurrentWinsInARow => RunningWinsInARow,
        StatisticsType.VictoryMedals => CountVictoryMedals,
        StatisticsType.MedalsOfHonor => CountMedalOfHonor,
        StatisticsType.GreaterMedalsOfHonor => CountGreaterMedalOfHonor,
        StatisticsType.BattleRating => BattleRating,
        StatisticsType.BestBattleRating => BestBattleRating,
        _ => Statistics.StatisticDoesntExistError,
    };

    /// <summary>
    /// A type outside the range is passed over without an error, so callers need not check it
    /// first.
    /// </summary>
    static void Count(int[] defeats, DefeatType type)
    {
        if (type is >= DefeatType.NobleDefeat and <= DefeatType.Annihilation)
            defeats[(int)type - 1]++;
    }

    /// <summary>
    /// Must use the same range and offset as Count, or a defeat would be read from another's place.
    /// Outside the range the answer is 0, not StatisticDoesntExistError.
    /// </summary>
    static int Get(int[] defeats, DefeatType type) => type is >= DefeatType.NobleDefeat and <= DefeatType.Annihilation ? defeats[(int)type - 1] : 0;
}
