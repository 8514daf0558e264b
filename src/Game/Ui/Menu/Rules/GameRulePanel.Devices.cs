namespace Quarvel.Corvane.Interface;

/// <summary>Two players at two devices look at the same rules: the host chooses, the guest watches.</summary>
public sealed partial class GameRulePanel
{
    protected override void Enabled()
    {
        AdsManager.Instance.HideBannerIfShowing();
        Observer.On_Network_PlayerChangedGameRules += OnHostChangedGameRules;
        Observer.On_Network_OpponentDisconnected += OnOpponentDisconnected;
    }

    protected override void Disabled()
    {
        AdsManager.Existing?.ResumeBannerIfShowingBefore();
        Observer.On_Network_PlayerChangedGameRules -= OnHostChangedGameRules;
        Observer.On_Network_OpponentDisconnected -= OnOpponentDisconnected;
    }

    void SendRules()
    {
        if (state == GameRulesState.MultiplayerHost)
            CorvaneNetworkManager.RPC_SendUpdateGameRules(gameRules);
    }

    void OnHostChangedGameRules(Player? player, GameRules newRules)
    {
        if (state != GameRulesState.MultiplayerClient)
            return;
        var old = gameRules;
        GameSetup.Instance.WatchedRules = gameRules = newRules;
        UpdateView();
        if (old.RuleType != newRules.RuleType)
            Highlight(cards.CardOf(newRules.RuleType));
        if (old.FleetSetupType != newRules.FleetSetupType)
            Highlight(cards.CardOf(newRules.FleetSetupType));
    }

    void LeaveOutWhatOpponentLacks()
    {
        var version = (GameSetup.Instance.OpponentPlayerData as HumanPlayerData)?.AppVersion;
        gameRules.InvalidRuleTypes = version is null ? null : RuleTypeValidator.GetInvalidRuleTypes(version);
        cards.Offer(rule => gameRules.InvalidRuleTypes?.Contains(rule) != true);
        if (gameRules.InvalidRuleTypes?.Contains(gameRules.RuleType) != true)
            return;
        Change(() => gameRules.RuleType = RuleType.Streak);
        ErrorWindow.ShowWindow(Texts.Of("Windows/desc_ruleTypeSetToDefault"));
    }

    void SettleRules()
    {
        var setup = GameSetup.Instance;
        StoreSettingsToProfile();
        (setup.RuleType, setup.FleetSetupType, setup.RuleSetExtensionKeepDistance) =
            (gameRules.RuleType, gameRules.FleetSetupType, gameRules.KeepDistance);
        setup.UpdatePlayerData();
        GameSetup.ContinueGameRulePanel(Abort);
    }

    void AskToAbort() => TextWindow.ShowWindow(
        Texts.Of("Windows/retreat from game"), Texts.Of("Windows/Do you really want to give up the game?"),
        [new TextButtonData(Texts.Of("Windows/Cancel"), isClose: true), new TextButtonData(Texts.Of("Windows/retreat"), Abort) { IsFinal = true }],
        instantShow: true);

    void Abort()
    {
        isAborting = true;
        CorvaneNetworkManager.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentAborted, Leave);
    }

    /// <summary>The transport tells the player why.</summary>
    void OnOpponentDisconnected()
    {
        if (IsBetweenDevices && !isAborting && CurrentPanel == this)
            Leave();
    }

    void Leave()
    {
        if (isAborting)
            CorvaneNetworkManager.Kill();
        state = GameRulesState.None;
        GameSetup.Kill();
        base.GoBack();
    }

    /// <summary>An odd number of ways back and forth leaves the card bright.</summary>
    static void Highlight(SceneObject card)
    {
        var group = card.GetOrAdd<ElementGroup>();
        Tween.Value(group, 0.3f, 1, 0.25f, value => group.Opacity = value).Loop(5, LoopKind.BackAndForth);
    }
}
