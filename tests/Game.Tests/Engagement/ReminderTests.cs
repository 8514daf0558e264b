namespace Quarvel.Corvane.Tests.Engagement;

public sealed class ReminderTests : GameTest
{
    const string Term = "Social/push_new_adornments";
    const string Soon = "New adornments for your plate have come in.";

    public ReminderTests()
    {
        PushNotifications.Init();
        Host.Minimise();
    }

    /// <summary>A sentence for somebody who sees the game already would only be in his way.</summary>
    [Theory]
    [InlineData("is elsewhere", true)]
    [InlineData("has another window before it", true)]
    [InlineData("looks at it", false)]
    [InlineData("plays", false)]
    [InlineData("lets the machine sleep", false)]
    [InlineData("has closed it", false)]
    [InlineData("has closed it before", true)]
    public void Reminds_only_who_is_elsewhere(string player, bool isReminded)
    {
        PushNotifications.ScheduleLocalNotification(In(hours: 2), Term, 7);
        PushNotifications.ScheduleLocalNotification(In(hours: -1), "Social/push_weekly_results", 8);
        if (player is "looks at it" or "has another window before it")
            Host.Platform.BringToFront();
        Host.IsBehind = player == "has another window before it";
        if (player == "plays")
            _ = GameStateManager.Instance;
        if (player == "has closed it before")
            Reopen();
        LetPass(hours: player == "lets the machine sleep" ? 4 : 2);
        if (player == "has closed it")
        {
            Host.LetPass(TimeSpan.FromSeconds(1));
            Reopen();
        }
        Step(seconds: 2);
        Assert.Equal(isReminded ? [Soon] : [], Host.Notices);

        void Reopen()
        {
            Host.Notices.Clear();
            RestartProcess(saves: true);
            PushNotifications.Init();
            Host.Minimise();
        }
    }

    [Fact]
    public void A_click_brings_the_window_back_and_is_counted_in_the_next_match()
    {
        PushNotifications.ScheduleLocalNotification(In(hours: 1), Term, 41);
        LetPass(hours: 1);
        Step(seconds: 2);
        Host.ClickNotice();
        Assert.Equal((false, PushNotificationClickedType.EventMatch), (Host.IsMinimised, PushNotifications.ClickedNotificationType));
        PushNotifications.OnGameFinished(GameType.SinglePlayer);
        Assert.Equal(PushNotificationClickedType.None, PushNotifications.ClickedNotificationType);
    }

    /// <summary>Those against the computer come first, and a reminder whose time has passed is left out.</summary>
    [Theory]
    [InlineData(5, 20, null, null, "week in 3 days, week over in 5 days, month in 13 days, month over in 20 days")]
    [InlineData(1, 7, null, null, "week over in 1 days, month over in 7 days")]
    [InlineData(null, null, 5, 20, "week in 3 days, week over in 5 days, month in 13 days, month over in 20 days")]
    [InlineData(1, null, 5, 20, "week over in 1 days, month in 13 days, month over in 20 days")]
    [InlineData(null, null, null, null, "")]
    public void The_rankings_in_which_one_stands_remind_of_their_ends(
        int? singleWeek, int? singleMonth, int? quickWeek, int? quickMonth, string expected)
    {
        PushNotifications.ScheduleLocalNotification(In(hours: 30 * 24), Term, 31);
        for (var logins = 0; logins < 2; logins++)
            PushNotifications.ProcessTournamentInfo(EndingIn(quickWeek), EndingIn(quickMonth), EndingIn(singleWeek), EndingIn(singleMonth));
        (string Text, string Name)[] names =
        [
            (Texts.Of("Social/push_weekly_beforeEnd", ("value", 2)), "week"), (Texts.Of("Social/push_weekly_results"), "week over"),
            (Texts.Of("Social/push_monthly_beforeEnd", ("value", 7)), "month"), (Texts.Of("Social/push_monthly_results"), "month over"),
        ];
        var seen = new List<string>();
        for (var day = 1; day <= 30; day++)
        {
            LetPass(hours: 24);
            Step(seconds: 1.02);
            seen.AddRange(Host.Notices.Where(static text => text != Soon).Select(text => $"{names.First(entry => entry.Text == text).Name} in {day} days"));
            if (day < 30)
                Host.Notices.Clear();
        }
        Assert.Equal((expected, Soon), (string.Join(", ", seen), Assert.Single(Host.Notices)));
    }

    [Fact]
    public void Who_wants_no_reminders_gets_none_until_he_wants_them_again()
    {
        PushNotifications.SetDecorationOfferCycleNotification(In(hours: 1));
        Options.GameOptions.EnableLocalNotifcations = false;
        PushNotifications.OnOptionChanged();
        PushNotifications.SetDailyBattlesReminder(In(hours: 1));
        LetPass(hours: 1);
        Step(seconds: 2);
        Assert.Empty(Host.Notices);
        Options.GameOptions.EnableLocalNotifcations = true;
        PushNotifications.SetDailyBattlesReminder(In(hours: 1));
        LetPass(hours: 1);
        Step(seconds: 2);
        Assert.Equal([Texts.Of("Social/push_daily_battles_reminder")], Host.Notices);
    }

    /// <summary>The event is open from Friday to Sunday, and the test begins on a Monday.</summary>
    [Theory]
    [InlineData(1, 0, "Fri 09 event_start")]
    [InlineData(5, 0, "Sat 12 claim_ticket_reminder, Fri 09 event_start")]
    [InlineData(5, 3, "Sat 12 claim_ticket_reminder, Sat 18 play_qualification_matches_reminder, Fri 09 event_start")]
    [InlineData(6, 31, "Fri 09 event_start, Fri 12 claim_ticket_reminder, Fri 12 claim_reward_reminder")]
    public void The_rated_event_reminds_of_what_is_to_be_had(int dayOfWeek, int played, string expected)
    {
        var now = new DateTime(2026, 5, 3 + dayOfWeek, 12, 0, 0, DateTimeKind.Utc);
        Host.LetPass(now - Host.Clock.UtcNow);
        ServerDateTime.Set(new DateTimeOffset(now).ToUnixTimeMilliseconds());
        BattleRatingMatchSettings.OnProcessBackendDataConstants(new() { ["MINDayOfWeek"] = 5, ["MAXDayOfWeek"] = 6, ["RequiredRank"] = 0 });
        BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames = played;
        PushNotifications.SetBattleRatedEventNotifications();
        var seen = new List<string>();
        for (var hour = 1; hour <= 8 * 24; hour++)
        {
            LetPass(hours: 1);
            Step(seconds: 1.02);
            foreach (var text in Host.Notices)
                seen.Add($"{Host.Clock.UtcNow.ToString("ddd HH", System.Globalization.CultureInfo.InvariantCulture)} {NameOf(text)}");
            Host.Notices.Clear();
        }
        Assert.Equal(expected, string.Join(", ", seen));

        static string NameOf(string text) => new[]
        {
            "event_start", "claim_ticket_reminder", "claim_reward_reminder", "play_qualification_matches_reminder",
        }.First(name => Texts.Of($"Social/push_battle_rated_match_{name}") == text);
    }

    [Fact]
    public void A_server_with_a_push_service_hears_of_each_new_id_once()
    {
        SocialManager.Backend = static () => new ServerWithPush();
        var server = (ServerWithPush)SocialManager.Instance.BaasManager;
        PushNotifications.On_ReceivedRegistrationId += PushNotifications.HandlePushRegistration;
        PushNotifications.HandlePushRegistration();
        PushNotifications.RegistrationId = "first";
        PushNotifications.HandlePushRegistration();
        PushNotifications.RegistrationId = "second";
        PushNotifications.ForceServerRegistration();
        PushNotifications.HandlePushRegistration();
        Assert.Equal(["first", "second", "second"], server.Heard);
        PushNotifications.On_ReceivedRegistrationId -= PushNotifications.HandlePushRegistration;
    }

    [Theory]
    [InlineData("2026-05-08 11:00", 5, "2026-05-08 12:00")]
    [InlineData("2026-05-08 12:00", 5, "2026-05-15 12:00")]
    [InlineData("2026-05-09 08:00", 5, "2026-05-15 12:00")]
    [InlineData("2026-05-09 08:00", 0, "2026-05-10 12:00")]
    public void Finds_the_next_such_day(string start, int dayOfWeek, string expected) => Assert.Equal(
        Read(expected), PushNotifications.GetNextDayOfWeek(Read(start), dayOfWeek, 12));

    sealed class ServerWithPush : BAASManager
    {
        public List<string?> Heard { get; } = [];

        public override void RegisterPushNotifications(Action onSuccess, Action<ErrorDetails> onError)
        {
            Heard.Add(PushNotifications.RegistrationId);
            onSuccess();
        }

        protected override void Created()
        {
            base.Created();
            IsConnected = true;
        }
    }

    static DateTime Read(string time) => DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);

    DateTime In(double hours) => Host.Clock.Now.LocalDateTime.AddHours(hours);
    void LetPass(double hours) => Host.LetPass(TimeSpan.FromHours(hours) - TimeSpan.FromSeconds(1));

    TournamentInfo? EndingIn(int? days) => days is null ? null : new(new()
    {
        ["enrolled"] = true, ["tournamentTimetable"] = new Record { ["tPlayEnd"] = (Host.Clock.Now + TimeSpan.FromDays(days.Value)).ToUnixTimeMilliseconds() },
    });
}
