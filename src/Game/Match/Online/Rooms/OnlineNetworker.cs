namespace Quarvel.Corvane.Networking;

/// <summary>
/// A match through a room of the server. Strangers agree by themselves on what they play; friends choose the rules together. What happens
/// when one of them is lost stands in <c>OnlineNetworker.Loss.cs</c>, his way back in <c>OnlineNetworker.Return.cs</c>.
/// </summary>
public sealed partial class OnlineNetworker : Networker
{
    const int LowestValidVersion = 21910;
    const string LowestValidVersionDesc = "2.1.910";

    /// <summary>In letters. With more of each player, the match would not fit into the room's event when one of them has to be told of it.</summary>
    const int LongestPlayer = 10_000;
    readonly RoomServiceManager rooms;
    readonly SetupHandshake handshake;
    Routine? resending;
    MatchMessage resent;
    bool opponentIsConnected;
    bool hasSentSetup;

    public OnlineNetworker() =>
        (rooms, handshake) = (new RoomServiceManager(this), new SetupHandshake(this, LowestValidVersion, LowestValidVersionDesc));

    public RoomMatchmaker Matchmaker => rooms.Matchmaker;
    public override NetworkerType NetworkerType => NetworkerType.Online;
    public override bool OpponentIsConnected => opponentIsConnected;
    public override bool IsHeard => rooms.IsHeard;
    public override bool IsHost => rooms.NamedGameType == GameType.None ? rooms.Matchmaker.IsHost : rooms.IsHost;

    public override void SetSilentDisconnect(bool isSilent) => rooms.SetSilentDisconnect(isSilent);

    public override void Disconnect(Action? callback)
    {
        rooms.Disconnect();
        callback?.Invoke();
    }

    public override void StartMatchmaking() => rooms.StartMatchmaking();
    public override void Reconnect(SavedRoomData roomData) => ReturnTo(roomData);
    public override void CreateCustomGame(string roomName, GameType gameType, Action? onCreated) =>
        rooms.CreateCustomGame(roomName, gameType, onCreated);
    public override void ConnectToCustomGame(string roomName, GameType gameType) => rooms.ConnectToCustomGame(roomName, gameType);
    public override void SetRankedGame(bool set) => rooms.SetRankedGame(set);
    public override void ContinueGameRulePanel() => handshake.Settle();

    /// <summary>Asks the other device again for what does not come, some times.</summary>
    public override void StartResendRequests(MatchMessage request)
    {
        StopResendRequests();
        resent = request;
        resending = Run(AskAgain(request));
    }

    public override void StopResendRequests()
    {
        resending?.Stop();
        resending = null;
    }

    /// <summary>
    /// Limits the next wait for the other device. When he stays silent, there will be no match, and nobody is to blame.
    /// </summary>
    public static void SetWaitingPanelCountdown(int seconds) => MatchInterface.Current.SetWaitingPanelCountdown(seconds, static () =>
    {
        Host.Current.Log.Warning($"The opponent has not answered in {GameStateManager.Instance.CurrentGameState}.");
        CorvaneNetworkManager.SetSilentDisconnect(true);
        CorvaneNetworkManager.Disconnect(null);
        ErrorWindow.ShowWaitingForOpponentErrorWindow(static () =>
        {
            RoomServiceManager.DeleteCurrentRoomData();
            BAASManager.OnOpponentDisconnectedBeforeGameStart(GameSetup.Instance); // a rated match has cost a ticket, perhaps his last one
            GameSetup.LoadStartScene();
        });
    });

    /// <summary>The second player is in the room.</summary>
    internal void OnConnectionEstablished()
    {
        (opponentIsConnected, isShutOut, hasSentSetup) = (true, false, false);
        if (!(rooms.IsPlayWithFriends && rooms.IsHost))
            RPC_SendPlayerData((HumanPlayerData)GameSetup.Instance.MyPlayerData!);
        TellArrival(isBack: false);
    }

    /// <summary>What the other player says.</summary>
    internal void Hear(MatchMessage message, object? content)
    {
        // While the computer plays his side he has no say in the match, also when he sits in the room again.
        if (Player.MyOpponent?.Ai is not null && !IsAboutReturn(message) && message != MatchMessage.ChatMessage)
            return;
        if (message == (resent == MatchMessage.RequestResendFleetSetup ? MatchMessage.FleetSetup : MatchMessage.Loot))
            StopResendRequests();
        if (content is Record told && rooms.OpponentPlayer is { } opponent && FindSelf(message, told) is { } self)
        {
            if (Json.Write(self).Length > LongestPlayer)
            {
                Host.Current.Log.Warning($"The opponent's {message} says too much of him.");
                if (message != MatchMessage.GameSnapshot)
                    return;
                self.KeepOnly("zpd_fs", "fs"); // whoever comes back and did not hear the match would have lost it
            }
            // He tells how he looks; who he is and what he has earned, the room knows.
            self.Remove("summaryFriendData"); // by which a list of friends would name him once more
            self["id"] = opponent.Id;
            if (opponent.Name is { Length: > 0 } name)
                self["n"] = name;
            if (Json.TryReadRecord(opponent.Merits?.Text, out var merits))
                SelfDescription.Correct(self, merits);
            if (GameSetup.IsAvailable && GameSetup.Instance.GameType == GameType.MultiPlayerBattleRatingMatch)
                self.TryAdd("battleRating", (long)BattleRatingMatchSettings.StartBattleRating);
        }
        Receive(message, content);
    }

    /// <summary>What the other player says of himself.</summary>
    Record? FindSelf(MatchMessage message, Record told) => message switch
    {
        MatchMessage.PlayerData or MatchMessage.RematchRequest => told,
        MatchMessage.GameSetupData => told.GetValueOrDefault(IsHost ? "pld_2" : "pld_1") as Record,
        MatchMessage.GameSnapshot => told.GetValueOrDefault(QVHelper.SafeIntCast(told.GetValueOrDefault("plid")) == 1 ? "pd2" : "pd1") as Record,
        _ => null,
    };

    protected override void Created() => Owner.Add(rooms);
    protected override void Send(MatchMessage message, object? content) => rooms.Send(message, content);

    protected override void OnReceivedPlayerData(HumanPlayerData playerData)
    {
        var setup = GameSetup.Instance;
        if (rooms.IsPlayWithFriends)
        {
            handshake.TakeGuest(playerData);
            return;
        }
        if (GameStateManager.IsAvailable || IsTooOld(playerData))
            return;
        if (playerData.ShortStatistics is { } statistics)
            statistics.TryAdd("gt", (long)setup.GameType);
        if (setup.Player1Data is not { IsLocalPlayer: true })
        {
            setup.Player1Data = playerData;
            return;
        }
        if (!hasSentSetup)
            RPC_SendGameSetupData(setup);
        hasSentSetup = true;
        // A guest who comes with other ships takes those of the setup first, and introduces himself again.
        if (playerData.FleetSetup?.FleetSetupType != setup.FleetSetupType)
            return;
        setup.Player2Data = playerData;
        Start(setup);
    }

    protected override void OnReceivedGameSetupData(Record record)
    {
        if (rooms.IsPlayWithFriends)
        {
            handshake.TakeSetup(record);
            return;
        }
        var setup = GameSetup.Instance;
        if (GameStateManager.IsAvailable || setup.Player1Data is null or { IsLocalPlayer: true })
            return;
        var before = setup.FleetSetupType;
        setup.ImportGameData(record, isHost: false);
        if (setup.FleetSetupType != before)
            RPC_SendPlayerData((HumanPlayerData)setup.MyPlayerData!);
        Start(setup);
    }

    void Start(GameSetup setup)
    {
        rooms.Matchmaker.OnMatchStarting();
        setup.StartGame();
    }

    /// <summary>For the room, who sends such a fleet has left. Here it counts as one without ships, which breaks the rules, too.</summary>
    protected override void OnDamaged(MatchMessage message)
    {
        if (message == MatchMessage.FleetSetup)
            GameStateManager.Instance.RPC_OnOpponentFinishedFleetSetup(FleetSetup.CreateEmpty());
    }

    protected override void OnReceivedSurrender()
    {
        DisconnectionReason = NetworkDisconnectReason.OpponentSurrendered;
        if (GameStateManager.IsAvailable)
            GameStateManager.Instance.OnOpponentSurrendered();
    }

    protected override void OnReceivedOther(MatchMessage message, object? content)
    {
        switch (message)
        {
            case MatchMessage.GameSnapshot:
                TakeSnapshot(Json.AsRecord(content));
                break;
            case MatchMessage.GameSnapshotProceeded:
                OnOpponentReconnectionResponse();
                break;
            case MatchMessage.ReconnectRejection:
                OnReconnectRejected(Json.AsRecord(content));
                break;
        }
    }

    /// <summary>Quick matches have never asked for a version.</summary>
    static bool IsTooOld(HumanPlayerData player) => GameSetup.Instance.GameType != GameType.MultiPlayerQuickmatch
        && ShowInvalidVersionWindowAndDisconnect(QVHelper.GetIntAppVersion(player.AppVersion ?? ""), LowestValidVersion, LowestValidVersionDesc);

    IEnumerator<Wait> AskAgain(MatchMessage request)
    {
        for (var attempt = 0; attempt < Constants.ResendMaxAttempts; attempt++)
        {
            yield return Wait.Seconds(Constants.ResendRequestInterval);
            Send(request, "");
        }
        resending = null;
    }
}
