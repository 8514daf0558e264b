namespace Quarvel.Corvane.UserEvents;

/// <summary>What the player is reminded of while he is elsewhere, and when.</summary>
public static partial class PushNotifications
{
    public const int LOCALNOTFICATION_ID_WEEKLY_BEFORE_END = 2;
    public const int LOCALNOTFICATION_ID_WEEKLY_RESULTS = 3;
    public const int LOCALNOTFICATION_ID_MONTHLY_BEFORE_END = 12;
    public const int LOCALNOTFICATION_ID_MONTHLY_RESULTS = 13;
    public const int LOCALNOTIFICATION_ID_DECORATION_OFFER_NEXT_CYCLE = 21;
    public const int LOCALNOTIFICATION_ID_DAILY_BATTLES_REMINDER = 31;
    public const int LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_MATCH_START = 41;
    public const int LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_FREE_TICKETS_REMINDER = 42;
    public const int LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_CLAIM_REWARD_REMINDER = 43;
    public const int LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_PLAY_QUALIFICATION_GAMES_REMINDER = 44;

    /// <summary>What each notice is headed.</summary>
    const string Title = "Brinewake";
    const int DaysBeforeEndOfWeek = 2;
    const int DaysBeforeEndOfMonth = 7;
    const int DaysOfWeek = 7;

    public static PushNotificationClickedType ClickedNotificationType { get; private set; }

    /// <summary>Only a phone can be too old for them.</summary>
    public static bool LocalNotificationsDisabled =>
        OperatingSystem.IsAndroid() && !OperatingSystem.IsAndroidVersionAtLeast(RemoteConfigManager.MinLocalNotificationsAndroidAPI);

    /// <summary>Takes up what an earlier run has planned.</summary>
    public static void Init() => _ = ReminderSchedule.Instance;

    /// <summary>Shows a sentence outside of the game, when its player is elsewhere. A click does what it is about, and brings him back.</summary>
    /// <param name="text">As it is read: tags do not act there.</param>
    public static void Call(string text, Action clicked)
    {
        if (!Host.Current.Platform.IsWatched)
            Host.Current.Platform.Notify(Title, text, Texts.Of("PLAY"), () =>
            {
                clicked();
                Host.Current.Platform.BringToFront();
            });
    }

    /// <summary>An earlier reminder with this id is replaced, and one whose time has passed never comes.</summary>
    public static void ScheduleLocalNotification(DateTime triggerTime, string term, int id, int value = 0)
    {
        if (!LocalNotificationsDisabled)
            ReminderSchedule.Instance.Set(id, new Reminder(triggerTime.ToUniversalTime(), term, value));
    }

    public static void CancelNotification(int id) => ReminderSchedule.Instance.Cancel([id]);
    public static void CancelAllNotifications() => ReminderSchedule.Instance.CancelAll();

    /// <summary>The player wants no reminder any more, or those of the rankings again; the others return with his next login.</summary>
    public static void OnOptionChanged()
    {
        if (Options.GameOptions.EnableLocalNotifcations)
            RemindOfRankings();
        else
            CancelAllNotifications();
    }

    public static void RemindOfRankings() => ProcessTournamentInfo(
        Tournament.TournamentInfoQuickmatchWeekly, Tournament.TournamentInfoQuickmatchMonthly, Tournament.TournamentInfoSinglePlayerWeekly,
        Tournament.TournamentInfoSinglePlayerMonthly);

    /// <summary>Of the rankings in which the player stands. One of a week and one of a month are enough.</summary>
    public static void ProcessTournamentInfo(
        TournamentInfo? weeklyQuickmatchTournament, TournamentInfo? monthlyQuickmatchTournament, TournamentInfo? weeklySinglePlayerTournament,
        TournamentInfo? monthlySinglePlayerTournament)
    {
        ReminderSchedule.Instance.Cancel(
        [
            LOCALNOTFICATION_ID_WEEKLY_BEFORE_END, LOCALNOTFICATION_ID_WEEKLY_RESULTS,
            LOCALNOTFICATION_ID_MONTHLY_BEFORE_END, LOCALNOTFICATION_ID_MONTHLY_RESULTS,
        ]);
        if (FindOwn(weeklySinglePlayerTournament, weeklyQuickmatchTournament) is { } week)
        {
            Remind(
                LOCALNOTFICATION_ID_WEEKLY_BEFORE_END, week.EndTime.AddDays(-DaysBeforeEndOfWeek),
                "Social/push_weekly_beforeEnd", DaysBeforeEndOfWeek);
            Remind(LOCALNOTFICATION_ID_WEEKLY_RESULTS, week.EndTime, "Social/push_weekly_results");
        }
        if (FindOwn(monthlySinglePlayerTournament, monthlyQuickmatchTournament) is { } month)
        {
            Remind(
                LOCALNOTFICATION_ID_MONTHLY_BEFORE_END, month.EndTime.AddDays(-DaysBeforeEndOfMonth),
                "Social/push_monthly_beforeEnd", DaysBeforeEndOfMonth);
            Remind(LOCALNOTFICATION_ID_MONTHLY_RESULTS, month.EndTime, "Social/push_monthly_results");
        }
    }

    public static void SetDecorationOfferCycleNotification(DateTime nextCycle) =>
        Remind(LOCALNOTIFICATION_ID_DECORATION_OFFER_NEXT_CYCLE, nextCycle, "Social/push_new_adornments");

    public static void SetDailyBattlesReminder(DateTime dateTimeReminder) =>
        Remind(LOCALNOTIFICATION_ID_DAILY_BATTLES_REMINDER, dateTimeReminder, "Social/push_daily_battles_reminder");

    public static void CancelDailyBattlesReminder() => CancelNotification(LOCALNOTIFICATION_ID_DAILY_BATTLES_REMINDER);

    /// <summary>The event opens and closes by the server's clock, so its reminders go by that, too.</summary>
    public static void SetBattleRatedEventNotifications()
    {
        // What was planned may have been done since: the matches played, the reward fetched.
        ReminderSchedule.Instance.Cancel(
        [
            LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_MATCH_START, LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_FREE_TICKETS_REMINDER,
            LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_CLAIM_REWARD_REMINDER,
            LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_PLAY_QUALIFICATION_GAMES_REMINDER,
        ]);
        if (!BattleRatingMatchSettings.RankRequirementIsFulfilled || !BattleRatingMatchSettings.HasDays)
            return;
        var (first, last) = (BattleRatingMatchSettings.MinDayOfWeek, BattleRatingMatchSettings.MaxDayOfWeek);
        var now = ServerDateTime.Utc;
        Remind(
            LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_MATCH_START, GetNextDayOfWeek(now, first, 9),
            "Social/push_battle_rated_match_event_start");
        if (BattleRatingMatchSettings.IsActive)
            Remind(
                LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_FREE_TICKETS_REMINDER,
                last <= (int)now.DayOfWeek ? GetNextDayOfWeek(now, first, 12) : now.Date.AddDays(1).AddHours(12),
                "Social/push_battle_rated_match_claim_ticket_reminder");
        if (BattleRatingMatchSettings.RewardIsUnlocked)
            Remind(
                LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_CLAIM_REWARD_REMINDER, GetNextDayOfWeek(now, (int)DayOfWeek.Friday, 12),
                "Social/push_battle_rated_match_claim_reward_reminder");
        var played = BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames;
        if (BattleRatingMatchSettings.IsActive && played >= 1 && played < BattleRatingMatchSettings.RequiredQualificationGames
            && GetNextDayOfWeek(now, last, 18) is var evening && (evening - now).Days <= 5)
            Remind(
                LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_PLAY_QUALIFICATION_GAMES_REMINDER, evening,
                "Social/push_battle_rated_match_play_qualification_matches_reminder");
    }

    /// <summary>The next such day at this hour; today, if that is still to come.</summary>
    /// <param name="dayOfWeek">From 0 for Sunday on.</param>
    public static DateTime GetNextDayOfWeek(DateTime start, int dayOfWeek, int hours)
    {
        var days = (dayOfWeek - (int)start.DayOfWeek + DaysOfWeek) % DaysOfWeek;
        if (days == 0 && start.TimeOfDay >= TimeSpan.FromHours(hours))
            days = DaysOfWeek;
        return start.Date.AddDays(days).AddHours(hours);
    }

    public static void OnNotificationClicked(int notificationId)
    {
        if (notificationId is LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_MATCH_START
            or LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_NEXT_FREE_TICKETS_REMINDER
            or LOCALNOTIFICATION_ID_BATTLE_RATED_MATCH_PLAY_QUALIFICATION_GAMES_REMINDER)
            ClickedNotificationType = PushNotificationClickedType.EventMatch;
        Tracker.Instance.OnNotificationClicked(notificationId);
    }

    public static void OnGameFinished(GameType gameType) => ClickedNotificationType = PushNotificationClickedType.None;

    static TournamentInfo? FindOwn(params ReadOnlySpan<TournamentInfo?> rankings)
    {
        foreach (var ranking in rankings)
        {
            if (ranking is { Enrolled: true } && ranking.EndTime != DateTime.MinValue)
                return ranking;
        }
        return null;
    }

    static void Remind(int id, DateTime due, string term, int value = 0)
    {
        if (Options.GameOptions.EnableLocalNotifcations)
            ScheduleLocalNotification(due, term, id, value);
    }
}
