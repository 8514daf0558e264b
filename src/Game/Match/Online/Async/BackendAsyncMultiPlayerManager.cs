/*
 * Sends events, turns and the start and end of a match as server calls, one at a time, and takes
 * in what the server and the opponent tell. Calls go through Ask into the queue; CallNext starts
 * one when none is running, and its answer starts the next. Answers and pushed states meet in
 * TakeState, which keeps MatchData, its id and its version current for the calls that follow. Hear
 * reads the opponent's events and passes them to the networker through Received.
 */
using Brinewake.Line;

namespace Quarvel.Corvane.Networking;

/// <summary>Carries the events of a match one after the other, and keeps its record at the server, turn by turn.</summary>
public sealed class BackendAsyncMultiPlayerManager(AsyncMultiPlayerNetworker networker) : Component
{
    const string EventType = nameof(AsyncMultiPlayerEvent);
    readonly Queue<ICallToMake> calls = new();
    readonly List<ShotData> firedShots = [];
    /// <summary>
    /// True from the start of a call until its answer; it keeps a second one from starting.
    /// </summary>
    bool isCalling;
    bool isComplete;
    /// <summary>
    /// Version of the last state taken. It goes out with each turn, and a state must exceed it to
    /// be taken.
    /// </summary>
    long versionMatchData;

    public event Action<RoomServiceEvent, Record?>? Received;

    public AsyncMultiPlayerMatchData MatchData { get; private set; } = new();

    public void CreateMatchData(GameSetup setup)
    {
        MatchData = new AsyncMultiPlayerMatchData
        {
            FleetSetupType = setup.FleetSetupType, RuleType = setup.RuleType, RuleExtensionKeepDistance = setup.RuleSetExtensionKeepDistance,
        };
        var own = (HumanPlayerData)Profile.GetPlayerData(setup.FleetSetupType);
        if (networker.IsHost)
            MatchData.Player1Data = own;
        else
            MatchData.Player2Data = own;
    }

    public void SendAsyncMultiPlayerEvent(RoomServiceEvent code, Record? data)
    {
        // Built now rather than when the call is made, so timestamp and receiver are those of the
        // sending even if the event waits in the queue.
        var word = new AsyncMultiPlayerEvent
        {
            MultiPlayerEventType = code, Data = data, ReceiverId = networker.OpponentId, PlayerData = (HumanPlayerData)Profile.GetPlayerData(),
            Timestamp = Host.Current.Clock.Now.LocalDateTime.Ticks,
        };
        Ask(() => new SendEvent(word.ReceiverId ?? "", EventType, new Document(Json.Write(word.ToDictionary()))), static _ => { });
    }

    public void NoteShots(IEnumerable<Record> places) => firedShots.AddRange(places.Select(static place => new ShotData(place)));

    /// <summary>The loot that a player has hidden.</summary>
    public void NoteLoot(bool isHosts, IEnumerable<Record> loot)
    {
        List<LootData> hidden = [.. loot.Select(static item => new LootData(new Loot(item)))];
        if (isHosts)
            MatchData.LootPlayer1 = hidden;
        else
            MatchData.LootPlayer2 = hidden;
    }

    public void AMPM_CreateMatch() => Ask(() => new CreateAsyncMatch(networker.OpponentId ?? ""), TakeState);

    /// <summary>In the next frame, since the shot that ends a turn is sent after it.</summary>
    public void AMPM_SendTurn(int turn, GameState gameState) => After(0, () => Ask(() =>
    {
        var finished = new TurnData { Turn = turn, PlayerNumber = networker.IsHost ? 1 : 2 };
        finished.Shots.AddRange(firedShots);
        MatchData.FinishedTurns.Add(finished);
        (MatchData.CurrentTurn, MatchData.GameState) = (finished, gameState);
        // Id and version are read when the call's turn has come. A turn queued while
        // CreateAsyncMatch still runs can thus use the id that its answer brings.
        return new SubmitAsyncTurn(MatchData.MatchId, versionMatchData, new Document(Json.Write(MatchData.ToDictionary())));
    }, TakeState));

    /// <summary>Both devices see the end; the record is closed once.</summary>
    public void AMPM_FinishGame()
    {
        if (isComplete)
            return;
        isComplete = true;
        // Queued at once, this would overtake a last turn that still waits for its frame in
        // AMPM_SendTurn.
        After(0, () => Ask(() => new CompleteAsyncMatch(MatchData.MatchId), TakeState));
    }

    protected override void Created()
    {
        // The events are static, so they would keep calling a destroyed manager if Destroyed did
        // not remove both handlers.
        BackendRTTManager.OnEventReceived += Hear;
        BackendRTTManager.OnAsyncMatchReceived += TakeState;
        BackendRTTManager.Instance.Init(null);
    }

    protected override void Destroyed()
    {
        BackendRTTManager.OnEventReceived -= Hear;
        BackendRTTManager.OnAsyncMatchReceived -= TakeState;
    }

    void Hear(PlayerEvent told)
    {
        if (told.EventType != EventType || told.FromPlayerId != networker.OpponentId || !Json.TryReadRecord(told.EventData.Text, out var word))
            return;
        try
        {
            var heard = new AsyncMultiPlayerEvent(word);
            // Loot heard here is the opponent's and goes to the other side: on the host, into
            // LootPlayer2. Own loot is noted from the networker's Send.
            if (heard is { MultiPlayerEventType: RoomServiceEvent.SendLoot, Data: { } loot })
                NoteLoot(!networker.IsHost, Json.AsList(loot.GetValueOrDefault("l")).Select(Json.AsRecord));
            Received?.Invoke(heard.MultiPlayerEventType, heard.Data);
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"An event of the opponent can't be read: {exception.Message}");
        }
    }

    void TakeState(AsyncMatchState state)
    {
        // Another match's state is refused once an id is known, and so is one that is not newer:
        // with version 5 held, 5 is dropped and 6 taken. A state that comes both as answer and as
        // push counts once.
        if (MatchData.MatchId.Length > 0 && MatchData.MatchId != state.MatchId || state.Version <= versionMatchData)
            return;
        versionMatchData = state.Version;
        if (state.MatchState is { } told)
            MatchData = new AsyncMultiPlayerMatchData(Json.AsRecord(Json.Read(told.Text)));
        // Set after the exchange of MatchData, or the id would stay behind in the old object.
        MatchData.MatchId = state.MatchId;
    }

    /// <summary>One call after the other, since nobody else keeps their order. Each is made when its turn has come.</summary>
    void Ask<T>(Func<T> make, Action<AsyncMatchState> onState) where T : ICall
    {
        calls.Enqueue(new CallToMake<T>(make, onState));
        CallNext();
    }

    void CallNext()
    {
        // TryDequeue comes last, so a call is taken out only when it can be made. Without a line
        // it stays queued until a later Ask tries again.
        if (isCalling || IsDestroyed || BAASManager.Existing?.Line is not { } line || !calls.TryDequeue(out var call))
            return;
        isCalling = true;
        call.Make(line, () =>
        {
            isCalling = false;
            CallNext();
        });
    }

    /// <summary>
    /// Hides the type of the request, so that different calls share one queue.
    /// </summary>
    interface ICallToMake
    {
        void Make(IServerLine line, Action done);
    }

    sealed record CallToMake<T>(Func<T> Request, Action<AsyncMatchState> OnState) : ICallToMake where T : ICall
    {
        public void Make(IServerLine line, Action done) => line.Call(Request(), answer =>
        {
            if (!answer.IsGood)
                Host.Current.Log.Warning($"[AsyncMultiPlayerNetworker] {T.Name}: {answer.Text}");
            else if (typeof(T) != typeof(SendEvent))
                OnState(answer.Read<AsyncMatchState>());
            // Runs after a bad answer too: that is logged, the call is not repeated and the queue
            // moves on.
            done();
        });
    }
}
