namespace Quarvel.Corvane;

/// <summary>
/// The player of this device: who he is, what he last chose, his fleets, his adornments, his record. Every setter writes memory and
/// store together; loading writes nothing.
/// </summary>
public sealed partial class Profile : Singleton<Profile>
{
    const string Guest = "Guest";
    static string? _uniqueId;

    public string displayName { get; private set; } = "";
    public string countryCode { get; private set; } = "";
    public long experiencePoints { get; private set; }
    public int preferredRoundLength { get; private set; }
    public FleetSetupType currentFleetSetupType { get; private set; } = FleetSetupType.Standard;
    public RuleType currentRuleType { get; private set; } = RuleType.Streak;
    public GameType currentGameType { get; private set; } = GameType.SinglePlayer;
    public bool currentRuleSetExtensionKeepDistanceEnabled { get; private set; }
    public Difficulty currentDifficulty { get; private set; } = Difficulty.Easy;
    public Statistics statistics { get; private set; } = new();
    public List<Blueprint> blueprints { get; private set; } = [];

    /// <summary>The rank in the running weekly tournament; -1 while the player takes no part.</summary>
    public int weeklyQuickMatchRank { get; set; } = -1;

    /// <summary>Set by the server for this run.</summary>
    public static int UserRole { get; set; }
    public static int OverrideQMMaxRoundLength { get; set; } = -1;
    public static bool IsDeveloper => UserRole == 1;

    protected override bool IsLasting => true;

    public static string DisplayName => string.IsNullOrEmpty(Instance.displayName) ? Guest : Instance.displayName;
    public static string LanguageCode => Localization.Current.LanguageCode.ToUpperInvariant();
    public static int GetRank() => RuleSetSettings.Instance.GetRankForExperience(Instance.experiencePoints);

    /// <summary>The account's id. It stays the same for the whole run, also when the profile is made anew.</summary>
    public static string? UniqueId => _uniqueId ??= BAASManager.HasBAASIdentifier ? BAASManager.RegisteredBAASId : null;

    public static void SetDisplayName(string? newName)
    {
        if (string.IsNullOrEmpty(newName))
        {
            Constants.LogDebug("new display name is null or empty");
            return;
        }
        Instance.displayName = Data.DisplayName = newName;
    }

    public static void SetCountryFlag(string code) => Instance.countryCode = Data.CountryCode = code;

    public static void SetPreferredRoundLength(int length) =>
        Instance.preferredRoundLength = Data.PreferredRoundLength = RuleSetSettings.Instance.ClampPreferredRoundLength(length);

    /// <summary>Each change of the mode takes up the stored rule type again.</summary>
    public static void SetCurrentGameType(GameType newGameType)
    {
        Instance.currentGameType = Data.CurrentGameType = newGameType;
        SetCurrentRuleType(Data.CurrentRuleType);
    }

    public static void SetCurrentRuleType(RuleType newRuleType) => Instance.currentRuleType = Data.CurrentRuleType = newRuleType;
    public static void SetCurrentDifficulty(Difficulty difficulty) => Instance.currentDifficulty = Data.CurrentDifficulty = difficulty;

    public static void SetCurrentRuleSetExtensionKeepDistanceIsEnabled(bool value) =>
        Instance.currentRuleSetExtensionKeepDistanceEnabled =
            Data.CurrentRuleSetExtensionKeepDistanceEnabled = RSExtensionKeepDistance.IsEnabled = value;

    /// <summary>Forgets the profile; the next use makes one from what is stored.</summary>
    public static void Kill() => Existing?.Owner.Destroy();

    /// <summary>Takes every value from the store. References to the old lists keep the old values.</summary>
    public void Init()
    {
        countryCode = Data.CountryCode;
        displayName = Data.DisplayName;
        experiencePoints = Data.ExperiencePoints;
        preferredRoundLength = Data.PreferredRoundLength;
        currentRuleType = Data.CurrentRuleType;
        currentFleetSetupType = Data.CurrentFleetSetupType;
        currentRuleSetExtensionKeepDistanceEnabled = RSExtensionKeepDistance.IsEnabled = Data.CurrentRuleSetExtensionKeepDistanceEnabled;
        LoadFleets();
        currentGameType = Data.CurrentGameType;
        currentDifficulty = Data.CurrentDifficulty;
        LoadAdornments();
        blueprints = [];
        statistics = new Statistics();
        statistics.Load();
    }

    public static Blueprint? GetBlueprint(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId) => Instance.blueprints.Find(
        blueprint => blueprint.unitType == unitType && blueprint.fleetType == fleetType && blueprint.uniqueBattleUnitId == uniqueBattleUnitId);

    protected override void Awakened() => Init();
}
