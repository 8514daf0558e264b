namespace Quarvel.Corvane;

/// <summary>What the server may settle for a player in matches against strangers.</summary>
public sealed partial class Profile
{
    /// <summary>How the computer plays on when an opponent has gone.</summary>
    public static bool IsForceQMHardAI { get; set; }
    public static bool IsForceQMEasyAI { get; set; }

    public static void ResetQuickMatchRunningStreak() => SetQuickMatchRunningStreak(0);
    public static void SetQuickMatchRunningStreak(int streak) => SetStreak(Instance.Statistics.QuickMatch, streak);
    public static void ResetBattleRatedMatchRunningStreak() => SetBattleRatedMatchRunningStreak(0);
    public static void SetBattleRatedMatchRunningStreak(int streak) => SetStreak(Instance.Statistics.BattleRatedMatch, streak);

    static void SetStreak(StatsSet matches, int streak)
    {
        matches.RunningWinsInARow = streak;
        Instance.Statistics.Save();
    }
}
