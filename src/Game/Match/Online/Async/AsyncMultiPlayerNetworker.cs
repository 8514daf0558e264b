/*
 * Carries a match between two players as room service events, sent through the manager it creates.
 * Created hooks the manager's Received event, turns a known code back into a MatchMessage and
 * hands it to Receive; Send goes the other way and also notes shots and loot for the match record.
 * CreateCustomGame or ConnectToCustomGame must run first, since they settle isHost, on which the
 * manager's player numbers and loot sides rest. LoadScene, OnMyTurnFinished and OnGameFinished
 * then open, extend and close the record.
 */
namespace Quarvel.Corvane.Networking;

/// <summary>
/// Plays a match by events from player to player, while the server records every turn. No mode chooses it yet; who does names the opponent
/// first.
/// </summary>
public sealed class AsyncMultiPlayerNetworker : Networker
{
    const int LowestValidVersion = 21916;
    const string LowestValidVersionDesc = "2.1.916";

    /// <summary>What has no code here is not said.</summary>
    static readonly Dictionary<RoomServiceEvent, MatchMessage> messages = new()
    {
        [RoomServiceEvent.SendPlayerData] = MatchMessage.PlayerData,
        [RoomServiceEvent.SendFleetSetup] = MatchMessage.FleetSetup,
        [RoomServiceEvent.SendLoot] = MatchMessage.Loot,
        [RoomServiceEvent.SendShot] = MatchMessage.Shot,
        [RoomServiceEvent.SendRules] = MatchMessage.Rules,
        [RoomServiceEvent.SendGameSetupData] = MatchMessage.GameSetupData,
        [RoomServiceEvent.SendUpdateGameRules] = MatchMessage.UpdateGameRules,
        [RoomServiceEvent.SendShots] = MatchMessage.Shots,
    };

    readonly BackendAsyncMultiPlayerManager manager;
    readonly SetupHandshake handshake;
    bool isHost;

    public AsyncMultiPlayerNetworker() =>
        (manager, handshake) = (new BackendAsyncMultiPlayerManager(this), new SetupHandshake(this, LowestValidVersion, LowestValidVersionDesc));

    public override NetworkerType NetworkerType => NetworkerType.Online;
    public override bool IsHost => isHost;

    public override void CreateCustomGame(string roomName, GameType gameType, Action? onCreated)
    {
        // Set before CreateMatchData, which asks IsHost whether the own data belongs to player 1
        // or player 2.
        isHost = true;
        var setup = GameSetup.Instance;
        setup.Player1Data = Profile.GetPlayerData(setup.FleetSetupType);
        manager.CreateMatchData(setup);
        onCreated?.Invoke();
    }

    public override void ConnectToCustomGame(string roomName, GameType gameType)
    {
        isHost = false;
        var setup = GameSetup.Instance;
        var own = (HumanPlayerData)Profile.GetPlayerData(setup.FleetSetupType);
        setup.Player2Data = own;
        manager.CreateMatchData(setup);
        RPC_SendPlayerData(own);
    }

    public override void ContinueGameRulePanel() => handshake.Settle();

    /// <summary>The match begins, and its record with it.</summary>
    public override void LoadScene(string sceneName)
    {
        // The guest asks for no match; the manager's TakeState gives it the id when a state
        // arrives.
        if (isHost)
            manager.AMPM_CreateMatch();
    }

    public override void OnMyTurnFinished(int turn, GameState state) => manager.AMPM_SendTurn(turn, state);
    public override void OnGameFinished(int turn) => manager.AMPM_FinishGame();

    protected override void Created()
    {
        Owner.Add(manager);
        manager.Received += (code, data) =>
        {
            // A code that is missing in the table is dropped. Lists travel wrapped under "l" and
            // are unwrapped here; without data the list is null.
            if (messages.TryGetValue(code, out var message))
                Receive(message, IsList(message) ? data?.GetValueOrDefault("l") : data);
        };
    }

    protected override void Send(MatchMessage message, object? content)
    {
        // A message without a code ends here: it is neither noted nor sent.
        if (!messages.ContainsValue(message))
            return;
        // In the form in which it arrives there.
        var data = Json.AsRecord(Json.Read(Json.Write(IsList(message) ? new Record { ["l"] = content } : content)));
        // Only own shots pass here, as those of the opponent come in through Received. A single
        // Shot is a record itself, while Shots and Loot sit under "l".
        if (message is MatchMessage.Shot)
            manager.NoteShots([data]);
        else if (message is MatchMessage.Shots)
            manager.NoteShots(Json.AsList(data["l"]).Select(Json.AsRecord));
        else if (message is MatchMessage.Loot)
            manager.NoteLoot(isHost, Json.AsList(data["l"]).Select(Json.AsRecord));
        // The table is read backwards, which is unambiguous only while each message has a single
        // code.
        manager.SendAsyncMultiPlayerEvent(messages.First(pair => pair.Value == message).Key, data);
    }

    protected override void OnReceivedPlayerData(HumanPlayerData playerData)
    {
        RoomMatchmakingSearch.LastOpponentId = playerData.Id ?? "";
        handshake.TakeGuest(playerData);
    }

    protected override void OnReceivedGameSetupData(Record setup) => handshake.TakeSetup(setup);

    static bool IsList(MatchMessage message) => message is MatchMessage.Loot or MatchMessage.Shots;
}
