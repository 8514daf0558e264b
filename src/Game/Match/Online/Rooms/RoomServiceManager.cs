using Brinewake.Line;

namespace Quarvel.Corvane.Networking;

/// <summary>
/// The transport's seat in a room of the server. It enters by name or through the matchmaker, and tells the transport who comes, who goes
/// and what the other player says.
/// </summary>
public sealed partial class RoomServiceManager(OnlineNetworker networker) : Component
{
    /// <summary>Friends and strangers never see each other's rooms.</summary>
    const string FriendVersion = "V 3.0";
    const string StrangerVersion = "V 3.1";

    /// <summary>How long a room keeps the seat of somebody who is lost, in milliseconds.</summary>
    const int SeatKeptForFriend = 5000;
    const int SeatKeptInKnockout = 20_000;
    const float JoinRetryInterval = 1.5f;
    const int MostJoinRetries = 13;

    static SavedRoomData? roomData;
    static Action<int>? errorCallback;
    readonly RoomServicePinger pinger = new();
    RoomSeat? seat;
    Action? whenFree;
    Routine? retrying;
    bool isEntering;
    bool isSilent;
    bool isLeaving;
    int joinRetries;
    long visit;

    public RoomMatchmaker Matchmaker { get; private set; } = null!;

    /// <summary>Of a room with a name that both players know; none otherwise.</summary>
    public GameType NamedGameType { get; private set; }
    public bool IsPlayWithFriends => NamedGameType == GameType.MultiPlayerPlayWithFriends;

    /// <summary>Whether this device has made the named room.</summary>
    public bool IsHost { get; private set; }

    /// <summary>The room of a match that was interrupted is being entered again.</summary>
    public bool IsReconnect { get; private set; }
    public bool IsConnected => seat?.View is not null;
    public bool IsHeard => seat is { IsHeard: true };
    public bool HasBadPing => pinger.HasBadPing;

    /// <summary>The other player, as the room knows him.</summary>
    public RoomPlayer? OpponentPlayer => seat?.View?.Other;

    public void StartMatchmaking()
    {
        (IsHost, IsReconnect, NamedGameType) = (false, false, GameType.None);
        Matchmaker.StartMatchmaking();
    }

    /// <summary>Makes a room for one friend. He is told its name on another way.</summary>
    public void CreateCustomGame(string roomName, GameType gameType, Action? onCreated)
    {
        (IsHost, IsReconnect, NamedGameType) = (true, false, gameType);
        roomData = new SavedRoomData(roomName, Host.Current.Clock.Now, gameType);
        var kept = IsPlayWithFriends ? SeatKeptForFriend : SeatKeptInKnockout;
        var options = new RoomOptions { SeatKept = kept, RoomKept = IsPlayWithFriends ? 0 : kept, Expected = networker.OpponentId };
        Enter(new CreateRoom(GameVersion, roomName, options), onCreated);
    }

    public void ConnectToCustomGame(string roomName, GameType gameType)
    {
        (IsHost, IsReconnect, NamedGameType) = (false, false, gameType);
        if (IsConnected)
            return;
        roomData = new SavedRoomData(roomName, Host.Current.Clock.Now, gameType);
        joinRetries = 0;
        Join();
    }

    /// <summary>Enters the room of an interrupted match again.</summary>
    public void Reconnect(SavedRoomData data)
    {
        (IsHost, IsReconnect) = (false, true);
        NamedGameType = data.GameType.IsBetweenFriends ? data.GameType : GameType.None;
        BAASManager.Instance.LogInfo(new LogRoomServiceReconnect("reconnecting", data.ToDict()));
        (roomData, IsOpponentMuted) = (data, data.IsOpponentMuted);
        Join();
    }

    /// <summary>
    /// Back to the seat of a match that has gone on against the computer without its line: whoever returns to it must find somebody who knows it.
    /// </summary>
    internal void ComeAgain()
    {
        if (IsConnected || retrying is not null || roomData is not { } room)
            return;
        retrying = Run(SitAgain(new JoinRoom(GameVersion, room.RoomName)));
    }

    /// <summary>Enters the room of a match that the other player has not left. He tells how it stands.</summary>
    public static void ReturnTo(string roomName)
    {
        var room = SavedRoomData.Current is { } saved && saved.RoomName == roomName
            ? saved : new SavedRoomData(roomName, Host.Current.Clock.Now, GameType.MultiPlayerPlayWithFriendsEliminationMatch);
        GameSetup.Kill();
        SavedRoomData.Current = room;
        CorvaneNetworkManager.Reconnect(room);
    }

    /// <summary>Which game of a tournament is played in the current room, or none.</summary>
    public static TournamentRoom? CurrentGame => roomData is { } room ? TournamentRoom.Find(room.RoomName) : null;

    /// <summary>Lets go of the room. What is still on its way is given back when it comes.</summary>
    public void Disconnect()
    {
        StopRetrying();
        whenFree = null;
        isLeaving = isEntering;
        if (!IsConnected && !isEntering)
            return;
        seat!.Leave();
        ReportDisconnected("left");
    }

    public void SetSilentDisconnect(bool silent) => isSilent = silent;

    /// <summary>The other player learns from this whether the match counts, and how he may talk.</summary>
    public void SetRankedGame(bool isRanked) =>
        seat?.SetProperties(new() { [RankedGame] = isRanked ? 1 : 0, [DefaultChatType] = (long)Options.GameOptions.ToldChatType });

    public void Send(MatchMessage message, object? content)
    {
        var (code, text) = RoomContents.Write(message, content);
        seat?.Send((int)code, text);
    }

    /// <summary>Whether the player has muted him with whom he is in a room. It is stored with the room.</summary>
    public static bool IsOpponentMuted
    {
        get;
        set
        {
            field = value;
            if (SavedRoomData.Current is { } saved && saved.IsOpponentMuted != value)
                SavedRoomData.Current = saved with { IsOpponentMuted = value };
        }
    }

    /// <summary>With each turn, so that the player finds back when he is lost in it.</summary>
    public static void StoreCurrentRoomData()
    {
        if (roomData is { } data)
            SavedRoomData.Current = roomData = data with { LastTimeUpdated = Host.Current.Clock.Now, IsOpponentMuted = IsOpponentMuted };
    }

    /// <summary>The match has ended, so nobody returns to it.</summary>
    public static void DeleteCurrentRoomData() => SavedRoomData.Current = roomData = null;

    /// <summary>Hears once why a named room could not be entered.</summary>
    public static void SetErrorCallback(Action<int>? callback) => errorCallback = callback;

    static void FireErrorHandler(int code)
    {
        var callback = errorCallback;
        errorCallback = null;
        callback?.Invoke(code);
    }

    /// <summary>Seeks a room among strangers.</summary>
    internal void Seek(string lobby, string filter, RoomOptions? orCreate, Action<Answer> onAnswer) => Ask(
        (chair, answered) => chair.Enter(new SeekRoom(lobby, StrangerVersion, filter) { OrCreate = orCreate }, answered),
        answer =>
        {
            // Who waits and looks around again stays where he is.
            if (answer.IsGood && answer.Read<RoomView>() is var view && view.Self.Visit != visit)
                Sit(view);
            onAnswer(answer);
        });

    /// <summary>Without a word to the player, who stays where he is.</summary>
    internal void FreeSeat() => seat?.Leave();

    /// <summary>The same for what waits until the server knows that he has gone.</summary>
    internal void FreeSeat(Action whenFree) => seat!.Leave(this.WhileAlive(whenFree));

    /// <summary>Nobody was found, and nobody is looked for any more.</summary>
    internal void ReportFailure(Answer answer)
    {
        ConnectionLog.AddStreamLine("SearchFailed", $"{answer.Reason}");
        networker.OnConnectionFailed(answer);
    }

    protected override void Created()
    {
        Owner.Add(pinger);
        Matchmaker = Owner.Add(new RoomMatchmaker(this));
        seat = BAASManager.Instance.TakeSeat();
        if (seat is null)
            return;
        Host.Current.Quitting += seat.Leave; // or the other player would wait for signs of life
        seat.PlayerEntered += Meet;
        seat.PlayerLeft += LosePlayer;
        seat.Lost += LoseRoom;
        seat.PropertiesChanged += TakeProperties;
        seat.EventReceived += Hear;
    }

    protected override void Destroyed()
    {
        if (seat is null)
            return;
        Host.Current.Quitting -= seat.Leave;
        seat.Dispose();
    }

    string GameVersion =>
        IsPlayWithFriends || (roomData is { } room && CorvaneNetworkManager.IsFriendRoom(room.RoomName)) ? FriendVersion : StrangerVersion;

    void Join() => Enter(new JoinRoom(GameVersion, roomData!.RoomName) { IsNew = !IsReconnect && NamedGameType.IsKnockout }, null);

    void Enter<T>(T request, Action? onEntered) where T : ICall
    {
        ConnectionLog.SetStream("Connect", "connecting...");
        Ask((chair, answered) => chair.Enter(request, answered), answer =>
        {
            if (!answer.IsGood)
            {
                OnJoinFailed(answer);
                return;
            }
            onEntered?.Invoke();
            Sit(answer.Read<RoomView>());
        });
    }

    /// <summary>One question at a time: the next one waits until the last has its answer, also when nobody wants that any more.</summary>
    void Ask(Action<RoomSeat, Action<Answer>> ask, Action<Answer> onAnswer)
    {
        if (isEntering)
        {
            whenFree = () => Ask(ask, onAnswer);
            return;
        }
        if (seat is not { } chair)
        {
            onAnswer(Answer.Refused(503, Reason.NoAnswer, ""));
            return;
        }
        isEntering = true;
        ask(chair, answer =>
        {
            (isEntering, var isUnwanted) = (false, isLeaving || IsDestroyed);
            isLeaving = false;
            if (isUnwanted)
                chair.Leave(); // a stranger must not meet somebody who has gone
            else
                onAnswer(answer);
            var next = whenFree;
            whenFree = null;
            next?.Invoke();
        });
    }

    void Sit(RoomView view)
    {
        StopRetrying();
        visit = view.Self.Visit;
        ConnectionLog.AddStreamLine("JoinedRoom", $"{view.Room} as {view.Self.Number}");
        if (IsReconnect)
        {
            IsReconnect = false;
            networker.OnReconnected();
            return;
        }
        if (NamedGameType.IsKnockout && view.Self.Number > 2)
        {
            // His opponent still plays the game that he has left, and tells how it stands.
            GameSetup.Kill();
            SavedRoomData.Current = roomData;
            networker.AwaitMatch();
            networker.OnReconnected();
            return;
        }
        var own = Profile.GetPlayerData();
        var setup = GameSetup.Instance;
        var isFirst = view.Self.Number == 1;
        (setup.Player1Data, setup.Player2Data) = (isFirst ? own : null, isFirst ? null : own);
        if (view.Other is { } other)
            Meet(other);
    }

    void OnJoinFailed(Answer answer)
    {
        ConnectionLog.AddStreamLine("JoinFailed", $"{answer.Reason}");
        if (IsUnheard(answer))
        {
            networker.OnConnectionFailed(answer);
        }
        else if (IsReconnect)
        {
            IsReconnect = false;
            RoomReconnector.OnMatchGone(answer.Reason);
        }
        else if (answer.Reason == Reason.NoSuchRoom && !IsHost && NamedGameType.IsKnockout && joinRetries < MostJoinRetries)
        {
            // Of two who begin at the same time, the guest may be faster than his host.
            joinRetries++;
            retrying = Run(JoinAgain());
        }
        else
        {
            FireErrorHandler(answer.Reason);
        }
    }

    IEnumerator<Wait> JoinAgain()
    {
        yield return Wait.Seconds(JoinRetryInterval);
        retrying = null;
        Join();
    }

    IEnumerator<Wait> SitAgain(JoinRoom request)
    {
        while (DeviceMatch.Current is { } match && !(match.IsGameOver && GameSetup.Instance.GameType.IsJudged))
        {
            yield return Wait.Seconds(JoinRetryInterval);
            // What waits for the line would lead him back into a match that he may have ended meanwhile.
            if (!isEntering && BAASManager.Instance.Line is not { IsOpen: false })
                Ask((chair, answered) => chair.Enter(request, answered), Take);
        }
        retrying = null;

        void Take(Answer answer)
        {
            if (IsUnheard(answer))
                return;
            StopRetrying();
            if (!answer.IsGood)
            {
                RoomReconnector.AskWhetherItGoesOn(static () => { }); // else the other one has left for good
                return;
            }
            var view = answer.Read<RoomView>();
            visit = view.Self.Visit;
            if (view.Other is { } other)
                networker.OnBackUnasked(other.Id);
        }
    }

    static bool IsUnheard(Answer answer) =>
        answer.Reason is Reason.NoAnswer or Reason.SessionExpired or Reason.NoSession or Reason.Failed or Reason.TooManyCalls;

    void StopRetrying()
    {
        retrying?.Stop();
        retrying = null;
    }
}
