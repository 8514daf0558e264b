namespace Quarvel.Corvane.Interface;

/// <summary>What leads from the menu into each mode, whichever menu shows.</summary>
public static class ModeStart
{
    public static void SinglePlayer() => ChooseRules(GameType.SinglePlayer);
    public static void Hotseated() => ChooseRules(GameType.MultiPlayerHotSeated);

    /// <summary>Whether the menus lead to matches over Bluetooth, which give a desktop nothing that its network lacks.</summary>
    public static bool OffersBluetooth { get; set; }

    /// <summary>Shows the games in the network, or opens one.</summary>
    public static void LocalNetwork()
    {
        Prepare(GameType.MultiPlayerWifi, isHost: false);
        CorvaneNetworkManager.SetNetworker(NetworkerType.Wifi);
        WifiGameListWindow.ShowWindow();
        CorvaneNetworkManager.SearchGames();
    }

    public static void HostWifi()
    {
        Prepare(GameType.MultiPlayerWifi, isHost: true);
        CorvaneNetworkManager.SetNetworker(NetworkerType.Wifi);
        CorvaneNetworkManager.CreateGame();
    }

    /// <summary>There is no list of games, so the two decide who opens one.</summary>
    public static void Bluetooth() => TextWindow.ShowWindow(
        Texts.Of("BLUETOOTH"), Texts.Of("Windows/One opens a game, then the other one joins."),
        [new(Texts.Of("Windows/Open a game"), HostBluetooth), new(Texts.Of("Windows/Join a game"), JoinBluetooth)]);

    /// <summary>Where an invitation to another way to play leads.</summary>
    // Waits for online matches: the mode's panel opens, or its search begins
    public static void Try(CallToActionType invitation) => StartInterfaceManager.OnChangeView(invitation switch
    {
        CallToActionType.TryBattleRatedMatch => "BattleRatedSalvoMatch",
        CallToActionType.TryPlayWithFriends => "pwf",
        _ => "qm",
    });

    /// <summary>The host brings the rules; a guest has his own back when the match ends.</summary>
    static void Prepare(GameType type, bool isHost)
    {
        CorvaneNetworkManager.Kill();
        Profile.SetCurrentGameType(type);
        GameSetup.Kill();
        var (profile, setup) = (Profile.Instance, GameSetup.Create());
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (type, profile.CurrentRuleType, profile.CurrentFleetSetupType);
        setup.RuleSetExtensionKeepDistance = profile.CurrentRuleSetExtensionKeepDistanceEnabled;
        var own = Profile.GetPlayerData();
        if (isHost)
        {
            setup.Player1Data = own;
            return;
        }
        setup.Player2Data = own;
        setup.OverriddenFleetSetupType = profile.CurrentFleetSetupType;
        setup.SetRuleSetExtensionKeepDistanceOverride(profile.CurrentRuleSetExtensionKeepDistanceEnabled);
    }

    static void HostBluetooth()
    {
        Prepare(GameType.MultiPlayerBluetooth, isHost: true);
        CorvaneNetworkManager.SetNetworker(NetworkerType.Bluetooth);
        CorvaneNetworkManager.CreateGame();
    }

    static void JoinBluetooth()
    {
        Prepare(GameType.MultiPlayerBluetooth, isHost: false);
        CorvaneNetworkManager.SetNetworker(NetworkerType.Bluetooth);
        CorvaneNetworkManager.ConnectToGame();
    }

    static void ChooseRules(GameType type)
    {
        CorvaneNetworkManager.Kill();
        Profile.SetCurrentGameType(type);
        // What an earlier match has left behind must not decide the new one's rules.
        GameSetup.Kill();
        StartInterfaceManager.OpenPanel<GameRulePanel>();
    }
}
