namespace Quarvel.Corvane;

/// <summary>What the server says about rated matches and the player's part in them.</summary>
public static partial class BattleRatingMatchSettings
{
    /// <summary>Of whoever has not played for it.</summary>
    public const int StartBattleRating = 400;
    const int DaysOfWeek = 7;
    static int battleRating = -1;

    public static event Action? OnBattleRatingRequiredRankChanged;
    public static event Action? OnBattleRatingChanged;

    /// <summary>Off while the server has closed the event, whatever the day.</summary>
    public static bool IsEnabled { get; set; } = true;
    public static int RequiredRank { get; private set; } = 6;

    /// <summary>Who has no rating yet begins with the same one.</summary>
    public static int BattleRating
    {
        get => battleRating < 0 ? StartBattleRating : battleRating;
        set
        {
            battleRating = value;
            OnBattleRatingChanged?.Invoke();
        }
    }

    public static LiveValue<int> Rating { get; } =
        new(static () => BattleRating, static told => OnBattleRatingChanged += told, static told => OnBattleRatingChanged -= told);

    /// <summary>Before the last match.</summary>
    public static int PreviousBattleRating { get; private set; } = -1;
    public static int CurrentWeeklyBattleRatedGames { get; set; }

    /// <summary>The days on which rated matches are open, from 0 for Sunday on; -1 for none.</summary>
    public static int MinDayOfWeek { get; private set; } = -1;
    public static int MaxDayOfWeek { get; private set; } = -1;

    /// <summary>The matches of a week after which its reward is open.</summary>
    public static int RequiredQualificationGames { get; set; } = 30;

    public static bool RewardIsUnlocked => CurrentWeeklyBattleRatedGames > RequiredQualificationGames;
    public static bool IsQualifying => !RewardIsUnlocked;
    public static bool IsActive => HasDays && Today >= MinDayOfWeek && Today <= MaxDayOfWeek;
    public static bool RankRequirementIsFulfilled => Profile.GetRank() >= RequiredRank;
    public static bool IsOpenToPlayer => IsActive && RankRequirementIsFulfilled;
    public static bool HasOffEventLeaderboard => !IsActive && !string.IsNullOrEmpty(Leaderboard.BattleRatedMatchWeeklyOffEventLeaderboardId);
    public static bool HasDays => IsEnabled && MinDayOfWeek >= 0 && MaxDayOfWeek >= 0;
    static int DaysUntilStart => Today < MinDayOfWeek ? MinDayOfWeek - Today : Today <= MaxDayOfWeek ? 0 : MinDayOfWeek - Today + DaysOfWeek;
    static int Today => (int)ServerDateTime.Utc.DayOfWeek;

    public static void SetRequiredRank(int rank)
    {
        if (rank == RequiredRank)
            return;
        RequiredRank = rank;
        OnBattleRatingRequiredRankChanged?.Invoke();
    }

    public static string GetRemainingEventTime() => TellTimeUntil(MaxDayOfWeek - Today + 1);

    /// <summary>While they are open there is nothing to wait for.</summary>
    public static string GetTimeTilNextStart() => TellTimeUntil(DaysUntilStart);

    /// <summary>Until when they are open, or from when on. A day that is near needs no name.</summary>
    public static string TellOpening()
    {
        if (IsActive)
            return Texts.Of("Open for {time}", ("time", GetRemainingEventTime()));
        if (!HasDays)
            return Texts.Of("Closed for now");
        var start = ServerDateTime.Utc.Date.AddDays(DaysUntilStart);
        return start - ServerDateTime.Utc < TimeSpan.FromDays(1) ? Texts.Of("Opens in {time}", ("time", GetTimeTilNextStart()))
            : Texts.Of("Opens on {day} at {time}", ("day", Figures.Write(start.ToLocalTime(), "dddd")), ("time", Figures.Write(start.ToLocalTime(), "t")));
    }

    /// <summary>What keeps the player out, if anything does: his rank before the day.</summary>
    public static string TellStanding() => RankRequirementIsFulfilled ? TellOpening()
        : RuleSetSettings.TellUnlocking(RequiredRank);

    public static void OnProcessBackendDataConstants(Record told)
    {
        var window = new RecordReader(told);
        MinDayOfWeek = window.Int("MINDayOfWeek", MinDayOfWeek);
        MaxDayOfWeek = window.Int("MAXDayOfWeek", MaxDayOfWeek);
        SetRequiredRank(window.Int("RequiredRank", RequiredRank));
        RequiredQualificationGames = window.Int("RequiredQualificationGames", RequiredQualificationGames);
        Leaderboard.BattleRatedMatchSeason = window.Text("LeaderboardSeasonId", Leaderboard.BattleRatedMatchSeason)!;
    }

    public static void CacheBattleRating() => PreviousBattleRating = BattleRating;

    static string TellTimeUntil(int days) => QVHelper.GetRemainingTime(ServerDateTime.Utc.Date.AddDays(days), ServerDateTime.Utc);
}
