namespace Quarvel.Corvane;

/// <summary>
/// The player of this device: who he is, what he last chose, his fleets, his adornments, his record. Every setter writes memory and
/// store together; loading writes nothing. What matches bring him and what others see of him stands with the matches: <c>ProfileResults</c>,
/// <c>BlueprintResults</c>, <c>ProfileSummary</c>, <c>ProfileRecords</c>.
/// </summary>
public sealed partial class Profile : Singleton<Profile>
{
    public string ChosenName { get; private set; } = "";
    public string CountryCode { get; private set; } = "";
    public long ExperiencePoints { get; internal set; }
    public int PreferredRoundLength { get; private set; }
    public FleetSetupType CurrentFleetSetupType { get; private set; } = FleetSetupType.Standard;
    public RuleType CurrentRuleType { get; private set; } = RuleType.Streak;
    public GameType CurrentGameType { get; private set; } = GameType.SinglePlayer;
    public bool CurrentRuleSetExtensionKeepDistanceEnabled { get; private set; }
    public Difficulty CurrentDifficulty { get; private set; } = Difficulty.Easy;
    public Statistics Statistics { get; private set; } = new();

    /// <summary>
    /// Whether a match has brought its own fleet, or its own distance. Those of the player stay stored meanwhile, and so return also when the
    /// game is closed before the match ends.
    /// </summary>
    public static bool IsFleetOfMatch { get; set; }
    public static bool IsDistanceOfMatch { get; set; }

    /// <summary>Whether ships keep their distance where the player may choose.</summary>
    public static bool WantsDistance => Data.CurrentRuleSetExtensionKeepDistanceEnabled;

    /// <summary>Of the game's generation before; empty for most players.</summary>
    public Statistics OldStatistics { get; private set; } = new();

    /// <summary>The rank in the running weekly tournament; -1 while the player takes no part.</summary>
    public int WeeklyQuickMatchRank { get; set; } = -1;

    /// <summary>Set by the server for this run.</summary>
    public static int UserRole { get; set; }
    public static int OverrideQMMaxRoundLength { get; set; } = -1;
    public static bool IsDeveloper => UserRole == 1;

    public CombinedStatistics CombinedStatistics => new(Statistics, OldStatistics);
    public static bool HasOldStatistics => Instance.OldStatistics.IsLoaded || Statistics.ServerHasOldStatistics;

    protected override bool IsLasting => true;

    public static string DisplayName => string.IsNullOrEmpty(Instance.ChosenName) ? Texts.Of("Guest") : Instance.ChosenName;
    public static string LanguageCode => Localization.Current.LanguageCode.ToUpperInvariant();
    public static int GetRank() => RuleSetSettings.Instance.GetRankForExperience(Instance.ExperiencePoints);

    /// <summary>The account's id.</summary>
    public static string? UniqueId => BAASManager.RegisteredBAASId;

    public static void SetDisplayName(string? newName)
    {
        if (string.IsNullOrEmpty(newName))
        {
            Constants.LogDebug("new display name is null or empty");
            return;
        }
        Instance.ChosenName = Data.DisplayName = newName;
    }

    public static void SetCountryFlag(string code) => Instance.CountryCode = Data.CountryCode = code;

    public static void SetPreferredRoundLength(int length) =>
        Instance.PreferredRoundLength = Data.PreferredRoundLength = RuleSetSettings.Instance.ClampPreferredRoundLength(length);

    /// <summary>Each change of the mode takes up the stored rule type again.</summary>
    public static void SetCurrentGameType(GameType newGameType)
    {
        Instance.CurrentGameType = Data.CurrentGameType = newGameType;
        SetCurrentRuleType(Data.CurrentRuleType);
    }

    public static void SetCurrentRuleType(RuleType newRuleType) => Instance.CurrentRuleType = Data.CurrentRuleType = newRuleType;
    public static void SetCurrentDifficulty(Difficulty difficulty) => Instance.CurrentDifficulty = Data.CurrentDifficulty = difficulty;

    /// <summary>What a match or a Russian fleet demands is not stored: the player's own wish returns after it.</summary>
    public static void SetCurrentRuleSetExtensionKeepDistanceIsEnabled(bool value)
    {
        Instance.CurrentRuleSetExtensionKeepDistanceEnabled = RSExtensionKeepDistance.IsEnabled = value;
        if (!IsDistanceOfMatch && Instance.CurrentFleetSetupType != FleetSetupType.Russian)
            Data.CurrentRuleSetExtensionKeepDistanceEnabled = value;
    }

    /// <summary>Forgets the profile; the next use makes one from what is stored.</summary>
    public static void Kill() => Existing?.Owner.Destroy();

    /// <summary>Takes every value from the store. References to the old lists keep the old values.</summary>
    public void Init()
    {
        CountryCode = Data.CountryCode;
        ChosenName = Data.DisplayName;
        ExperiencePoints = Data.ExperiencePoints;
        PreferredRoundLength = Data.PreferredRoundLength;
        CurrentRuleType = Data.CurrentRuleType;
        CurrentFleetSetupType = Data.CurrentFleetSetupType;
        CurrentRuleSetExtensionKeepDistanceEnabled = RSExtensionKeepDistance.IsEnabled =
            WantsDistance || CurrentFleetSetupType == FleetSetupType.Russian;
        LoadFleets();
        CurrentGameType = Data.CurrentGameType;
        CurrentDifficulty = Data.CurrentDifficulty;
        LoadAdornments();
        LoadCollections();
        (Statistics, OldStatistics) = (Statistics.Anew(), new Statistics());
        Statistics.Load();
        OldStatistics.LoadVersion(StatisticsVersion.Version20);
    }

    protected override void Awakened()
    {
        FollowCatalogues();
        Init();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        LeaveCatalogues();
    }
}
