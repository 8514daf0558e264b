namespace Quarvel.Corvane;

/// <summary>
/// Finds out what the player has earned, keeps it, and tells him and his platform. What was earned while the platform was out of reach
/// is pending until it can be told.
/// </summary>
public static partial class AchievementsManager
{
    public const string DeletionKey = "DELETE_UNLOCKED_ACHIEVEMENTS";
    const string UnlockedKey = "achv_unlocked";
    const string PendingKey = "achv_pending";
    const string FairPlayKey = "achv_strk_fp";

    /// <summary>A notice has room for so many names.</summary>
    const int NamesTogether = 3;
    static List<AchievementType>? unseen;
    static List<AchievementType>? earnedInMatch;

    /// <summary>Earned and told to the platform.</summary>
    public static List<AchievementType> UnlockedAchievements
    {
        get => Read(UnlockedKey);
        set => Write(UnlockedKey, value);
    }

    public static List<AchievementType> PendingUnlocks
    {
        get => Read(PendingKey);
        private set => Write(PendingKey, value);
    }

    /// <summary>Quick matches played to their end.</summary>
    public static int StreakFairPlay { get => PlayerPrefsWrapper.GetInt(FairPlayKey); set => PlayerPrefsWrapper.SetInt(FairPlayKey, value); }

    public static HashSet<AchievementType> Earned => [.. UnlockedAchievements, .. PendingUnlocks];

    /// <summary>Earned in this run and not looked at since.</summary>
    public static IReadOnlyList<AchievementType> Unseen => unseen ?? [];

    public static void MarkSeen() => unseen = null;

    /// <summary>What a match has earned so far, for whoever tells of it now.</summary>
    public static List<AchievementType> TakeEarnedInMatch()
    {
        var earned = earnedInMatch ?? [];
        earnedInMatch = null;
        return earned;
    }

    /// <summary>Follows from now on what the player does.</summary>
    public static void Watch()
    {
        Observer.On_TurnAction_HitEnemyUnit += OnPlayerHitUnit;
        Observer.On_TurnAction_Miss += OnPlayerMissed;
        Observer.On_GameOver_ResultsProceeded += OnGameOverResultsProceeded;
        PaintJobManager.Added += ReconcileCollection;
        SocialManager.On_FriendAdded += static _ => Earn([AchievementType.Wardroom]);
    }

    public static void OnEnterStartScene()
    {
        var profile = Profile.Instance;
        if (profile.Statistics.AchievementProgress.MarkPlayedToday())
            profile.Statistics.Save();
        Follow(profile.Blueprints);
        Follow(profile.NamePlates);
        Follow(profile.HitMarkers);
        Tell(TakeEarnedInMatch());
        Reconcile();
    }

    /// <summary>Earns all that the player's record and collections prove by now, and tells the platform what it has missed.</summary>
    public static void Reconcile()
    {
        Earn(Proven());
        if (!SGNManager.IsConnected)
            return;
        FlushPendingUnlocks();
        var unlocked = UnlockedAchievements;
        foreach (var definition in AchievementRegistry.Definitions
            .Where(definition => definition.IsIncremental && !unlocked.Contains(definition.Type)))
            SGNManager.Instance.ReportProgress(definition.Type, definition.StepsDone, definition.TotalSteps);
    }

    /// <summary>The player owns something more. In a match its end tells of everything together.</summary>
    static void ReconcileCollection()
    {
        if (!GameStateManager.IsAvailable)
            Reconcile();
    }

    /// <summary>The server can take all achievements back, once.</summary>
    public static void DeleteUnlocked()
    {
        PlayerPrefsWrapper.DeleteKey(UnlockedKey);
        PlayerPrefsWrapper.DeleteKey(PendingKey);
        MarkSeen();
        BAASManager.Instance.RemoveAttributes(
            [DeletionKey], static () => Constants.LogDebug($"Deleted Attribute {DeletionKey}"),
            static _ => Host.Current.Log.Warning($"The attribute {DeletionKey} could not be removed, so the next login deletes again."));
    }

    /// <summary>Forgets this player, before another account takes his place.</summary>
    public static void Forget()
    {
        PlayerPrefsWrapper.DeleteKey(UnlockedKey);
        PlayerPrefsWrapper.DeleteKey(PendingKey);
        PlayerPrefsWrapper.DeleteKey(FairPlayKey);
        earnedInMatch = null;
        MarkSeen();
    }

    /// <summary>What the server keeps, so that nothing is earned twice on another device.</summary>
    public static Record ToDictionary() => new() { ["earned"] = ToNumbers(Earned.Order()), ["fairPlay"] = (long)StreakFairPlay };

    /// <summary>The platform of this device has yet to hear of what was earned on another one.</summary>
    public static void FromDictionary(Record kept)
    {
        var earned = ReadNumbers(kept.GetValueOrDefault("earned"));
        List<AchievementType> told = [.. UnlockedAchievements.Where(earned.Contains)];
        (UnlockedAchievements, PendingUnlocks) = (told, [.. earned.Except(told)]);
        StreakFairPlay = QVHelper.SafeIntCast(kept.GetValueOrDefault("fairPlay"));
    }

    static void Follow<TKey, T>(OwnedThings<TKey, T> things) where TKey : notnull where T : class
    {
        things.Added -= OnAdded;
        things.Added += OnAdded;

        static void OnAdded(T thing) => ReconcileCollection();
    }

    static IEnumerable<AchievementType> Proven() => AchievementRegistry.Definitions
        .Where(static definition => definition.Count is not null && definition.StepsDone == definition.TotalSteps)
        .Select(static definition => definition.Type);

    /// <summary>Each is earned once. Nothing interrupts a match: its results tell of them.</summary>
    static void Earn(IEnumerable<AchievementType> achievements)
    {
        List<AchievementType> earned = [.. achievements];
        if (earned.Count == 0)
            return;
        var known = Earned;
        earned.RemoveAll(achievement => !known.Add(achievement));
        if (earned.Count == 0)
            return;
        PendingUnlocks = [.. PendingUnlocks, .. earned];
        unseen = [.. earned.Union(Unseen)];
        if (SGNManager.IsConnected)
            FlushPendingUnlocks();
        if (GameStateManager.IsAvailable)
            (earnedInMatch ??= []).AddRange(earned);
        else
            Tell(earned);
    }

    static void Tell(List<AchievementType> earned)
    {
        foreach (var names in earned.Select(static type => AchievementRegistry.GetDefinition(type).Title).Chunk(NamesTogether))
            Notices.Show(Texts.Of("Achievements/Earned", ("names", string.Join(", ", names))), Icon.Trophy, Look.Gold, SGNManager.Instance.OpenAchievements);
    }

    static void FlushPendingUnlocks()
    {
        var pending = PendingUnlocks;
        if (pending.Count == 0)
            return;
        foreach (var definition in pending.Select(AchievementRegistry.GetDefinition))
        {
            if (definition.IsIncremental)
                SGNManager.Instance.ReportProgress(definition.Type, definition.TotalSteps, definition.TotalSteps);
            else
                SGNManager.Instance.UnlockAchievement(definition.Type, 100);
        }
        UnlockedAchievements = [.. UnlockedAchievements, .. pending];
        PendingUnlocks = [];
    }

    static List<AchievementType> Read(string key) => StoredDocument.Read(key, ReadNumbers, static () => []);
    static void Write(string key, List<AchievementType> achievements) => StoredDocument.Write(key, ToNumbers(achievements));

    /// <summary>One that only a later version knows is left out.</summary>
    static List<AchievementType> ReadNumbers(object? list) => [.. Json.AsList(list)
        .Select(static number => (AchievementType)QVHelper.SafeIntCast(number))
        .Where(static type => type != AchievementType.None && Enum.IsDefined(type)).Distinct()];

    static List<object?> ToNumbers(IEnumerable<AchievementType> achievements) =>
        [.. achievements.Select(static achievement => (object?)(long)achievement)];
}
