namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Who finishes enough battles completes his day, and after enough such days he wins a special ship that he does not have. With each ship
/// the next one takes longer. A new cycle begins on the day after he has claimed his ship.
/// </summary>
public static class DailyBattlesSettings
{
    const string Key = "dailyBattlesData";

    /// <summary>Records of the first version knew one goal, whatever the player owned.</summary>
    const int FixedGoals = 1;
    const int GrowingGoals = 2;

    /// <summary>More days than any goal asks for.</summary>
    const int MostDays = 366;

    /// <summary>
    /// By their numbers, so that a day on which two devices have reached the goal counts once. One for which a video stands is below 0. Of
    /// days that an older version has counted only the order is known.
    /// </summary>
    static int[] completedDays = [];
    static bool isDayFinished;
    static bool isVideoWatched;
    static bool isWindowDue;

    public static int CurrentDailyBattles { get; private set; }
    public static int CurrentCompletedDailyBattles => completedDays.Length;

    /// <summary>How many special ships the player had when the day began; -1 while nobody has counted them.</summary>
    public static int CurrentCollectionProgressIndex { get; private set; } = -1;
    public static int Version { get; private set; } = FixedGoals;

    /// <summary>The day that is counted.</summary>
    public static DateTime LastCheck { get; private set; }
    public static bool HasClaimedReward { get; private set; }

    /// <summary>Not before the start has loaded the ships that can be won.</summary>
    public static bool IsActive =>
        RemoteConfigManager.DailyBattlesEnabled && BattleUnitIndex.InstanceExists && BattleUnitIndex.Instance.GetUnownedUnits().Count > 0;

    public static int MaxDailyBattles => Version == FixedGoals ? 10 : CurrentCollectionProgressIndex switch
    {
        0 or 1 => 3,
        2 => 5,
        3 => 6,
        4 => 7,
        5 => 8,
        _ => 10,
    };

    public static int MaxDailyCompletedBattles => Version == FixedGoals ? 10 : CurrentCollectionProgressIndex switch
    {
        0 => 1,
        1 => 2,
        2 => 4,
        3 => 6,
        4 => 8,
        _ => 10,
    };

    public static bool IsProgressing => MaxDailyBattles >= CurrentDailyBattles;

    /// <summary>A video can stand in for a day, but not on the short way to the first ship.</summary>
    public static bool IsShowRewardedVideoButton =>
        !HasClaimedReward && !isVideoWatched && CurrentCompletedDailyBattles < MaxDailyCompletedBattles &&
        (CurrentCollectionProgressIndex >= 1 || Version == FixedGoals);

    /// <summary>Goes on with the stored day, or begins a new one.</summary>
    public static void OnInit()
    {
        if (!IsActive)
            return;
        BeginDay();
        var reminder = RemoteConfigManager.LocalNotificationDailyBattlesReminder;
        if (reminder >= 0 && CurrentDailyBattles < MaxDailyBattles && LastCheck.AddHours(reminder) is var due && due > Now)
            PushNotifications.SetDailyBattlesReminder(due);
    }

    /// <summary>Every finished match counts, won or lost, but for those at one screen.</summary>
    public static void OnGameOverProcessFinalResults(GameSetup setup, FinalResultData results)
    {
        if (!IsActive || TutorialManager.IsTutorialRunning || setup.GameType == GameType.MultiPlayerHotSeated)
            return;
        // Who plays on over midnight does not pass the menu.
        BeginDay();
        CurrentDailyBattles++;
        if (CurrentDailyBattles >= MaxDailyBattles && !isDayFinished)
        {
            PushNotifications.CancelDailyBattlesReminder();
            isDayFinished = true;
            completedDays = [.. completedDays.Union([Today])];
        }
        isWindowDue |= IsProgressing && Options.GameOptions.EnableDailyBattlesWindowInResultScreen;
        Save();
    }

    /// <summary>Shows how far the player has come, and hears whether that was with the last match.</summary>
    public static Action<bool>? Window { get; set; }
    public static bool CanShowWindow => Window is not null;
    public static void ShowWindow() => Window?.Invoke(false);

    /// <summary>Raised when something else is to be shown.</summary>
    public static event Action? Changed;

    /// <summary>When the next day begins.</summary>
    public static DateTime NextDay => LastCheck.AddDays(1);

    /// <summary>Whether a ship waits for him.</summary>
    public static bool IsRewardDue => IsActive && !HasClaimedReward && CurrentCompletedDailyBattles >= MaxDailyCompletedBattles;

    /// <summary>The results are on their last page.</summary>
    public static void OnHandleShowProgressWindowOnGameResultsScreen()
    {
        if (!isWindowDue)
            return;
        isWindowDue = false;
        Window?.Invoke(true);
    }

    /// <summary>
    /// The menu has time. Whoever left the results before their last page hears here of the ship that waits for him, or in a word how far he is.
    /// </summary>
    public static void TellOfMissedPage()
    {
        if (IsRewardDue)
            OnHandleShowProgressWindowOnGameResultsScreen();
        else if (isWindowDue)
        {
            isWindowDue = false;
            var battles = Math.Min(CurrentDailyBattles, MaxDailyBattles);
            Notices.Show(
                Texts.Of("Windows/Daily battles: {cnt} of {max}", ("cnt", battles), ("max", MaxDailyBattles)), Icon.Anchor, tapped: ShowWindow,
                isOfScene: true);
        }
    }

    public static void OnRewardedVideoWatched()
    {
        completedDays = [.. completedDays.Union([-Today])];
        isVideoWatched = true;
        Save();
    }

    /// <summary>One of the ships that the player does not have; none when he has them all.</summary>
    public static Blueprint? GetRandomAward()
    {
        if (BattleUnitIndex.Instance.GetUnownedUnits() is not { Count: > 0 } open)
            return null;
        var ship = Host.Current.Chance.Pick(open);
        var award = new Blueprint(ship.UnitType, ship.FleetType, ship.Id) { State = BlueprintState.Unlocked };
        award.Complete();
        return award;
    }

    public static void OnAwardClaimed(Blueprint award)
    {
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            Profile.Instance.Blueprints.Add(award);
            HasClaimedReward = true;
            Save();
        });
        BAASManager.Existing?.UploadPublicData();
        Tracker.Instance.OnDailyBattlesShipClaimed(CountOwnedShips());
    }

    /// <summary>Takes up what another device has counted. The day goes on with <see cref="OnInit"/>, when all data have come.</summary>
    public static void OnUpdatedLocalData(Record counted)
    {
        FromDictionary(counted);
        Save();
    }

    /// <summary>None before the first day has begun here.</summary>
    public static Record? StoredData => PlayerPrefsWrapper.HasKey(Key) ? StoredDocument.ReadRecord(Key) : null;

    public static Record ToDictionary() => StoredFields.Write(Visit);

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        PlayerPrefsWrapper.DeleteKey(Key);
        FromDictionary(new()
        {
            ["version"] = FixedGoals, ["curDailyBattles"] = 0, ["curDailyCompletedBattles"] = 0, ["lastCheck"] = 0L, ["curCollectionProgressIndex"] = -1,
        });
    }

    static DateTime Now => Host.Current.Clock.Now.LocalDateTime;

    static int Today => DateOnly.FromDateTime(LastCheck).DayNumber;

    static void BeginDay()
    {
        if (StoredData is { } stored)
            FromDictionary(stored);
        else
            Version = GrowingGoals;
        if (LastCheck != Now.Date)
        {
            (CurrentDailyBattles, isDayFinished, isVideoWatched, LastCheck) = (0, false, false, Now.Date);
            CurrentCollectionProgressIndex = CountOwnedShips();
            if (HasClaimedReward)
                (HasClaimedReward, completedDays) = (false, []);
            Save();
        }
        if (CurrentCollectionProgressIndex < 0)
            CurrentCollectionProgressIndex = CountOwnedShips();
    }

    static int CountOwnedShips() => BattleUnitIndex.Instance.GetOwnedDailyBattleUnits().Count;

    static void Save()
    {
        StoredDocument.Write(Key, ToDictionary());
        PlayerPrefsWrapper.Save();
        Changed?.Invoke();
    }

    /// <summary>A flag that the record leaves out is not set: yesterday's must not end today.</summary>
    static void FromDictionary(Record dict)
    {
        isDayFinished = HasClaimedReward = isVideoWatched = false;
        StoredFields.Read(new RecordReader(dict), Visit);
    }

    static void Visit(StoredFields fields)
    {
        Version = fields.Number("version", Version);
        CurrentDailyBattles = fields.NumberAsText("curDailyBattles", CurrentDailyBattles);
        var days = fields.NumberAsText("curDailyCompletedBattles", completedDays.Length);
        if (days != completedDays.Length)
            completedDays = [.. Enumerable.Range(1, Math.Clamp(days, 0, MostDays))];
        completedDays = fields.Value(
            "completedDays", completedDays, static list => [.. Json.AsList(list).Select(static day => QVHelper.SafeIntCast(day)).Distinct()],
            static days => days.Select(static object? (day) => (long)day).ToList());
        LastCheck = fields.Value("lastCheck", LastCheck, ReadDay, static day => day.Ticks);
        isDayFinished = fields.Mark("dailyBattlesFinished", isDayFinished, form: true);
        HasClaimedReward = fields.Mark("awardClaimed", HasClaimedReward, form: true);
        isVideoWatched = fields.Mark("rewardedVideoWatched", isVideoWatched, form: true);
        CurrentCollectionProgressIndex = fields.Number("curCollectionProgressIndex", CurrentCollectionProgressIndex);
    }

    static DateTime ReadDay(object? ticks) => new(Math.Clamp(QVHelper.SafeLongCast(ticks), 0, DateTime.MaxValue.Ticks));
}
