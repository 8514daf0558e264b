namespace Quarvel.Corvane.Networking;

/// <summary>
/// A transport between two devices that need nobody else. The host's player chooses the rules, and a lost connection ends the match.
/// </summary>
public abstract class DirectNetworker : Networker
{
    /// <summary>So long may the last shot be on its way once it was announced.</summary>
    const float LastShotTakes = 5;

    /// <summary>Two games compare their notes in a moment, unless the line is silent, which it may be for as long.</summary>
    const float ComparingTakes = 15;

    readonly SetupHandshake handshake;
    bool opponentIsConnected;
    bool isOpponentLost;
    bool isLossShown;

    /// <summary>The player reads that his match may still count.</summary>
    bool isEndAwaited;

    /// <summary>The match in which the player was told of the loss, if one had begun.</summary>
    DeviceMatch? matchOfLoss;

    protected DirectNetworker(int lowestValidVersion, string lowestValidVersionDesc) =>
        handshake = new SetupHandshake(this, lowestValidVersion, lowestValidVersionDesc);

    public override bool OpponentIsConnected => opponentIsConnected;
    public override void ContinueGameRulePanel() => handshake.Settle();

    public override void Reset()
    {
        isLossShown = false;
        base.Reset();
    }

    /// <summary>Until the two have found each other, and agreed. Who does not want to wait leaves the other one alone.</summary>
    protected static void ShowWait(string term) => ProgressIndicatorWindow.ShowWindow(Texts.Of(term), null, CallOff);

    /// <summary>The two have found each other.</summary>
    protected void OnConnectionEstablished()
    {
        opponentIsConnected = true;
        TellArrival(isBack: false);
        WindowManager.KillAllWindows();
        ShowWait("Windows/Synching data ...");
        ProgressIndicatorWindow.SetCountDownTimer(ComparingTakes, IsHost ? OpenAnew : GiveUpHost, silent: true);
        if (IsHost)
            return;
        var own = Profile.GetPlayerData();
        GameSetup.Instance.Player2Data = own;
        RPC_SendPlayerData(own);
    }

    /// <summary>The other device is gone, and this one did not end the connection.</summary>
    protected void OnOpponentDisconnectedFromNetwork(NetworkDisconnectReason cause)
    {
        (opponentIsConnected, isOpponentLost, matchOfLoss) = (false, true, DeviceMatch.Current);
        if (DisconnectionReason == NetworkDisconnectReason.None)
            DisconnectionReason = cause;
        Observer.RaiseEvent_NetworkOpponentDisconnected();
        if (DisconnectionReason == NetworkDisconnectReason.OpponentFinishedGame && DeviceMatch.Current is { IsGameOver: false })
            // He says that his next shot is the last; it may still fall here.
            Run(ShowLossLater());
        else
            ShowLoss();
    }

    public override void TellOfOpenEnd() => ShowLoss();

    /// <summary>When he leaves while this device loads the match, the window that says so goes with the old scene.</summary>
    protected override void Frame()
    {
        base.Frame();
        if (isEndAwaited && !MayBeHeard)
            SettleEnd();
        if (!isOpponentLost || DeviceMatch.Current is not { TakesMail: true } match || match == matchOfLoss)
            return;
        (matchOfLoss, isLossShown) = (match, false);
        ShowLoss();
    }

    protected override void OnReceivedPlayerData(HumanPlayerData playerData) => handshake.TakeGuest(playerData);
    protected override void OnReceivedGameSetupData(Record setup) => handshake.TakeSetup(setup);

    /// <summary>His device goes on as if it had come, so both would wait for ever.</summary>
    protected override void OnDamaged(MatchMessage message)
    {
        if (message is MatchMessage.FleetSetup or MatchMessage.Loot or MatchMessage.Shot or MatchMessage.Shots)
            DeviceMatch.Current?.PartFromOpponent();
    }

    /// <summary>Whoever joins and then says nothing more keeps nobody else out. What he has said goes with this transport.</summary>
    void OpenAnew()
    {
        (GameSetup.Instance.Player2Data, GameSetup.Instance.SetupNetworkState) = (null, GameSetupNetworkState.Undefined);
        WindowManager.KillAllWindows();
        CorvaneNetworkManager.Kill();
        CorvaneNetworkManager.SetNetworker(NetworkerType);
        CorvaneNetworkManager.CreateGame();
    }

    void GiveUpHost()
    {
        Disconnect(null);
        OnOpponentDisconnectedFromNetwork(NetworkDisconnectReason.ConnectionLost);
    }

    IEnumerator<Wait> ShowLossLater()
    {
        yield return Wait.Seconds(LastShotTakes);
        yield return Wait.Until(static () => DeviceMatch.Current is not { HasShotsToCome: true });
        ShowLoss();
    }

    void SettleEnd()
    {
        (isEndAwaited, isLossShown) = (false, false);
        if (!IsHeard)
        {
            ShowLoss();
            return;
        }
        WindowManager.KillAllWindows();
        DeviceMatch.Current?.EndWhenHeard();
    }

    void ShowLoss()
    {
        if (isLossShown || DisconnectionReason == NetworkDisconnectReason.AbortedSelf
            || DeviceMatch.Current is { IsGameOver: true, IsEndOpen: false })
            return;
        isLossShown = true;
        var isInMatch = MatchInterface.Existing is not null;
        // What covers everything would cover the words, too.
        MatchInterface.Existing?.ShowFaceplate(false);
        isEndAwaited = MayBeHeard && DeviceMatch.Current is { IsEndOpen: true };
        var (headline, text) = DisconnectionReason switch
        {
            _ when isEndAwaited => ("System/Lost Connection!", "System/The end may still be heard."),
            NetworkDisconnectReason.ConnectionRefused => ("System/Connection refused!", "System/Connection refused. Maybe the server is full!"),
            NetworkDisconnectReason.OpponentAborted => ("System/Opponent Disconnected!", "System/Your opponent quit the game."),
            _ when DeviceMatch.Current is { IsEndOpen: true } => ("System/Lost Connection!", "System/The line broke at the last shot."),
            _ => ("System/Lost Connection!", "System/The other computer no longer answers."),
        };
        WindowManager.KillAllWindows();
        TextWindow.ShowWindow(Texts.Of(headline), Texts.Of(text), priority: WindowPriority.Alert, instantShow: true, closeCallback: () =>
        {
            CallOff();
            if (isInMatch)
                GameSetup.LoadStartScene();
        });
    }
}
