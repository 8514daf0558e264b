using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>What the game knows of the boards: their names, what their places pay, and how a match has moved the player.</summary>
public static partial class Leaderboard
{
    static readonly (string Told, string Key)[] versions =
    [
        ("spWeekly", "chmplbweekSpVId"), ("spMonthly", "chmplbmonthSpVId"), ("qmWeekly", "chmplbweekVId"), ("qmMonthly", "chmplbmonthVId"),
    ];
    static Dictionary<string, TournamentPayoutData> payouts = [];

    /// <summary>By how many places the player has risen, or fallen.</summary>
    public static event Action<int>? OnProgressProcessed;
    public static event Action? OnProgressIsFirstEntry;

    /// <summary>A match of the player's has been counted, so the boards are no longer as they were loaded.</summary>
    public static event Action? OnMatchCounted;
    public static DateTimeOffset MatchCountedAt { get; private set; }

    /// <summary>The board of the season; that for all time while none runs.</summary>
    public static string BattleRatedMatchSeason { get; set; } = LeaderboardId.BattleRatedMatchAlltime;
    public static bool IsBattleRatedMatchSeasonActive => BattleRatedMatchSeason != LeaderboardId.BattleRatedMatchAlltime;

    /// <summary>The player's division of this week; none until he has qualified.</summary>
    public static string? BattleRatedMatchWeeklyDivisionLeaderboardId { get; set; }

    /// <summary>The board of rated matches between their days; none until the server names one.</summary>
    public static string? BattleRatedMatchWeeklyOffEventLeaderboardId { get; set; }

    /// <summary>What the server leaves out there is none of: a new week has begun, or the days of rated matches.</summary>
    public static void TakeDivisions(Record told) => (BattleRatedMatchWeeklyDivisionLeaderboardId, BattleRatedMatchWeeklyOffEventLeaderboardId) =
        (told.GetValueOrDefault("divisionLbId") as string, told.GetValueOrDefault("offEventLbId") as string);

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
        MatchCountedAt = Host.Current.Clock.Now;
        OnMatchCounted?.Invoke();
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

    /// <summary>A match that never reaches the server must not show where an earlier one has led.</summary>
    public static void ForgetProgress() => CurrentCachedProgress = 0;

    /// <summary>What the places of a board pay; none before one of its pages has come.</summary>
    public static TournamentPayoutData? GetTournamentPayoutData(string leaderboardId) => payouts.GetValueOrDefault(leaderboardId);

    /// <summary>The first rules stay for the run, so that no page changes them under the eyes.</summary>
    public static void ProcessTournamentPayoutData(string leaderboardId, LeaderboardRows told)
    {
        if (!payouts.ContainsKey(leaderboardId))
            payouts = new(payouts) { [leaderboardId] = new TournamentPayoutData(told.PayoutRules ?? []) };
    }

    /// <summary>"Winter 2026", for the season of this number; below 0 for the running one.</summary>
    public static string GetBattleRatedSeasonTitle(int version)
    {
        if (version < 0)
            version = Tournament.TournamentInfoBattleRatedMatchSeason.LeaderboardVersion;
        if (version == 0)
            return "";
        return AwardedTitle.NameSeason(version + RemoteConfigManager.BattleRatedMatchSeasonTitleOffset);
    }

    /// <summary>Each season takes two numbers.</summary>
    public static string GetBattleRatedPreviousSeasonTitle() =>
        GetBattleRatedSeasonTitle(Tournament.TournamentInfoBattleRatedMatchSeason.LeaderboardVersion - 2);

    /// <summary>The group to which a place belongs; none below the first third.</summary>
    public static string? GetLeaderboardCurrentPositionDescription(int rank, int size) => rank switch
    {
        >= 1 and <= 3 => string.Create(CultureInfo.InvariantCulture, $"{rank}."),
        > 3 and <= 10 => "4. - 10.",
        > 10 and <= 100 => "11. - 100.",
        _ when size < 1 => null,
        _ => ((float)rank / size * 100) switch { <= 10 => "TOP 10%", <= 30 => "TOP 30%", _ => null },
    };

    /// <summary>The medal of a tier in a tournament; none for tiers that there are not.</summary>
    public static Image? GetWeeklyLeaderboardMedal(int tier) => FindMedal("Weekly", tier);
    public static Image? GetMonthlyLeaderboardMedal(int tier) => FindMedal("Monthly", tier);

    static Image? FindMedal(string kind, int tier) => tier is >= 1 and <= ChampionshipMedalContent.TournamentTiers
        ? Host.Current.Assets.Load<Image>(FormattableString.Invariant($"{ChampionshipMedalContent.TournamentPath}{kind}_Tier_{tier}")) : null;

    static int FindVersion(string told) => PlayerPrefsWrapper.GetInt(Array.Find(versions, board => board.Told == told).Key, -1);
}
