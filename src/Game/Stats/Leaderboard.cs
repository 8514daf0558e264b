namespace Quarvel.Corvane;

/// <summary>Which leaderboards run, and how a match has moved the player on that of the week.</summary>
// Waits for leaderboards: the names of all others, and what they brought
public static class Leaderboard
{
    /// <summary>The name of the season's board while none runs.</summary>
    public const string BattleRatedMatchAlltime = "battleratedmatch_alltime";
    static readonly (string Told, string Key)[] versions =
    [
        ("spWeekly", "chmplbweekSpVId"), ("spMonthly", "chmplbmonthSpVId"), ("qmWeekly", "chmplbweekVId"), ("qmMonthly", "chmplbmonthVId"),
    ];

    /// <summary>By how many places the player has risen, or fallen.</summary>
    public static event Action<int>? OnProgressProcessed;
    public static event Action? OnProgressIsFirstEntry;

    public static string BattleRatedMatchSeason { get; set; } = BattleRatedMatchAlltime;
    public static bool IsBattleRatedMatchSeasonActive => BattleRatedMatchSeason != BattleRatedMatchAlltime;

    /// <summary>The board of rated matches between their days; none until the server names one.</summary>
    public static string? BattleRatedMatchWeeklyOffEventLeaderboardId { get; set; }

    /// <summary>For whoever looks only after the match has been counted.</summary>
    public static int CurrentCachedProgress { get; private set; }

    public static int WeeklySinglePlayerLeaderboardVersionId => FindVersion("spWeekly");
    public static int ChampionshipSinglePlayerLeaderboardVersionId => FindVersion("spMonthly");
    public static int WeeklyQuickMatchLeaderboardVersionId => FindVersion("qmWeekly");
    public static int ChampionshipQuickMatchLeaderboardVersionId => FindVersion("qmMonthly");

    /// <summary>Takes what the server answers to a finished match.</summary>
    public static void UpdateLeaderboardVersions(Record told)
    {
        foreach (var (name, key) in versions)
        {
            if (told.GetValueOrDefault(name) is not Record board)
                continue;
            board.Read("versionId", id => PlayerPrefsWrapper.SetInt(key, QVHelper.SafeIntCast(id)));
            if (name is "spWeekly" or "qmWeekly")
                ProcessProgress(board);
        }
    }

    public static void ProcessProgress(Record board)
    {
        var isFirst = board.ContainsKey("isFirstEntry");
        CurrentCachedProgress = new RecordReader(board).Int("progress", isFirst ? 1 : 0);
        if (board.ContainsKey("progress"))
            OnProgressProcessed?.Invoke(CurrentCachedProgress);
        else if (isFirst)
            OnProgressIsFirstEntry?.Invoke();
    }

    static int FindVersion(string told) => PlayerPrefsWrapper.GetInt(Array.Find(versions, board => board.Told == told).Key, -1);
}
