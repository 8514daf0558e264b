namespace Quarvel.Corvane;

/// <summary>The one match that is being prepared or played. It lives from the choice of a mode until the match is left.</summary>
public sealed partial class GameSetup : Component
{
    static GameSetup? gameSetup;
    bool? overriddenRuleSetExtensionKeepDistance;

    public GameType gameType { get; set; }
    public RuleType ruleType { get; set; }
    public bool ruleSetExtensionKeepDistance { get; set; }
    public FleetSetupType fleetSetupType { get; set; }

    /// <summary>The player's own choice, to be put back when the match has had its own.</summary>
    public FleetSetupType overriddenFleetSetupType { get; set; }
    public Difficulty difficulty { get; set; }
    public bool isRematch { get; set; }
    public Replay? Replay { get; set; }
    public GameSetupNetworkState setupNetworkState { get; set; }
    public PlayerData? Player1Data { get; set; }
    public PlayerData? Player2Data { get; set; }

    /// <summary>Set when the match goes on from where it was left.</summary>
    public GameSnapshot? Snapshot { get; set; }
    public FinalResultData? ResultData { get; set; }

    public static bool IsAvailable => gameSetup.Alive() is not null;
    public static GameSetup Instance => gameSetup.Alive() ?? (gameSetup = Host.Current.Scenes.Find<GameSetup>()) ?? Create();
    public bool IsReplay => Replay is { IsReadOnly: true };
    public bool IsReconnecting => Snapshot is not null;
    public PlayerData? MyPlayerData => Player1Data is { IsLocalPlayer: true } ? Player1Data : Player2Data;
    public PlayerData? OpponentPlayerData => Player1Data is null or { IsLocalPlayer: true } ? Player2Data : Player1Data;
    public bool AllowHideFleetSetup => gameType is not (GameType.SinglePlayer or GameType.MultiPlayerHotSeated);

    public int TimerTurn => MyPlayerData is HumanPlayerData human ? human.PreferredRoundLength : RuleSetSettings.Instance.maxTurnTimer;

    public LeaderboardType LeaderboardType => gameType switch
    {
        GameType.SinglePlayer => LeaderboardType.Singleplayer,
        GameType.MultiPlayerQuickmatch => LeaderboardType.Quickmatch,
        GameType.MultiPlayerWifi or GameType.MultiPlayerBluetooth or GameType.MultiPlayerPlayWithFriends => LeaderboardType.Social,
        GameType.MultiPlayerBattleRatingMatch => LeaderboardType.BattleRatedMatch,
        GameType.MultiPlayerPlayWithFriendsEliminationMatch => LeaderboardType.EliminationMatch,
        _ => LeaderboardType.None,
    };

    public LeaderboardChampionshipType LeaderboardChampionshipType =>
        MyPlayerData is HumanPlayerData { IsQualifyingGame: true } ? LeaderboardChampionshipType.Qualification : LeaderboardChampionshipType.None;

    public static GameSetup Create()
    {
        if (gameSetup.Alive() is { } existing)
        {
            Host.Current.Log.Warning("There's already a game setup!");
            return existing;
        }
        gameSetup = new SceneObject(nameof(GameSetup)).Add<GameSetup>();
        gameSetup.Owner.KeepAcrossScenes();
        return gameSetup;
    }

    /// <summary>Takes up a match that was left.</summary>
    public static GameSetup Create(GameSnapshot snapshot)
    {
        if (IsAvailable)
        {
            Host.Current.Log.Warning("There's already a game setup... will be deleted!");
            gameSetup!.Owner.Destroy();
        }
        var setup = Create();
        setup.Snapshot = snapshot;
        (setup.Player1Data, setup.Player2Data) = (snapshot.playerData1, snapshot.playerData2);
        // Against the computer the person always has the first board; a stored number means the receiver of a match between devices.
        var isFirstLocal = snapshot.gameType == GameType.SinglePlayer || snapshot.playerId == 1;
        setup.Player1Data.IsLocalPlayer = isFirstLocal;
        setup.Player2Data.IsLocalPlayer = !isFirstLocal;
        (setup.gameType, setup.ruleType, setup.fleetSetupType, setup.difficulty) =
            (snapshot.gameType, snapshot.ruleType, snapshot.fleetSetupType, snapshot.difficulty);
        setup.SetRuleSetExtensionKeepDistanceOverride(Profile.Instance.currentRuleSetExtensionKeepDistanceEnabled);
        setup.ruleSetExtensionKeepDistance = RSExtensionKeepDistance.IsEnabled = snapshot.ruleSetExtensionKeepDistance;
        return setup;
    }

    /// <summary>Ends the match's setup and gives the player his own choices back.</summary>
    public static void Kill()
    {
        if (gameSetup.Alive() is { } setup)
        {
            setup.ResetFleetSetupType();
            setup.Owner.Destroy();
        }
        gameSetup = null;
    }

    public void ResetFleetSetupType()
    {
        if (gameType == GameType.MultiPlayerHotSeated)
            return;
        if (overriddenFleetSetupType != FleetSetupType.Undefined)
        {
            Profile.SetCurrentFleetSetupType(overriddenFleetSetupType);
            fleetSetupType = overriddenFleetSetupType;
            overriddenFleetSetupType = FleetSetupType.Undefined;
        }
        if (overriddenRuleSetExtensionKeepDistance is not { } own)
            return;
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(own);
        ruleSetExtensionKeepDistance = own;
        overriddenRuleSetExtensionKeepDistance = null;
    }

    public void SetRuleSetExtensionKeepDistanceOverride(bool value) => overriddenRuleSetExtensionKeepDistance = value;
    public void DeleteRuleSetExtensionKeepDistanceOverride() => overriddenRuleSetExtensionKeepDistance = null;
    public bool RuleSetExtensionKeepDistanceOverrideIsSet() => overriddenRuleSetExtensionKeepDistance is not null;

    /// <summary>Gives the local player the fleet that he last placed for this composition.</summary>
    public void UpdatePlayerData()
    {
        if (Player1Data is { IsLocalPlayer: true } first && first.FleetSetup?.fleetSetupType != fleetSetupType)
        {
            first.FleetSetup = Profile.GetCurrentFleetSetup(fleetSetupType);
            Profile.SetCurrentFleetSetupType(fleetSetupType);
        }
        if (Player2Data is { IsLocalPlayer: true } second && second.FleetSetup?.fleetSetupType != fleetSetupType)
            second.FleetSetup = Profile.GetCurrentFleetSetup(fleetSetupType);
    }

    public RuleSet? GetRuleSet()
    {
        var ruleSet = RuleSet.Create(ruleType, gameType);
        if (ruleSet is null)
            Host.Current.Log.Error($"Didn't find rule type! ({ruleType} )");
        return ruleSet;
    }

    public AI? GetAI()
    {
        if (gameType == GameType.SinglePlayer)
            return Player2Data?.GetAI();
        Host.Current.Log.Error("This is not a single player game!");
        return null;
    }

    /// <summary>Seconds for a turn: between two people the mean of what they prefer.</summary>
    public int GetRoundLength()
    {
        var length = Player1Data is HumanPlayerData first && Player2Data is HumanPlayerData second
            ? (first.PreferredRoundLength + second.PreferredRoundLength) / 2
            : RuleSetSettings.Instance.defaultTurnTimer;
        if (gameType != GameType.MultiPlayerQuickmatch)
            return length;
        if (Profile.OverrideQMMaxRoundLength > 0 && Profile.OverrideQMMaxRoundLength < length)
            return Profile.OverrideQMMaxRoundLength;
        return QuickMatchSettings.MAXQMRoundLength > 0 ? Math.Min(length, QuickMatchSettings.MAXQMRoundLength) : length;
    }

    public GameStateMachine? GetGameStateMachine()
    {
        var isLandscape = BaseRotationHandler.IsLandscape;
        if (IsReplay && !TutorialManager.IsTutorialRunning)
            return isLandscape ? new GSMReplayLandscape() : new GSMReplay();
        switch (gameType)
        {
            case GameType.SinglePlayer:
                return isLandscape ? new GSMSinglePlayerLandscape() : new GSMSinglePlayer();
            case GameType.MultiPlayerHotSeated:
                return isLandscape ? new GSMMultiPlayerHotseatedLandscape() : new GSMMultiPlayerHotseated();
            default:
                Host.Current.Log.Error("Didn't find game type!");
                return null;
        }
    }
}
