/*
 * Carries a match over Bluetooth by translating between the game's MatchMessage and the numbered
 * types that the manager sends. Going out, Send looks up the type and Wrap builds the record;
 * coming in, the Received handler looks up the message and Unwrap takes the content out again
 * before Receive gets it. StartServer and StartClient only show a wait and set the manager going:
 * success or failure comes later through the events to which Created subscribes.
 */
namespace Quarvel.Corvane.Networking;

/// <summary>A match over the radio. There is no list of games: who joins meets the first one that is open nearby.</summary>
public sealed class BluetoothNetworker(IBluetoothAdapter adapter) : DirectNetworker(LowestValidVersion, LowestValidVersionDesc)
{
    /// <summary>
    /// The same version as a number and as text, 20077 and 2.0.77, so the two change together.
    /// </summary>
    const int LowestValidVersion = 20077;
    const string LowestValidVersionDesc = "2.0.77";

    /// <summary>The radio may drop what it has not sent when the connection ends.</summary>
    const float LastWordsTake = 0.5f;

    /// <summary>
    /// Received reads this table forwards and Send backwards, so each message stands here once. A
    /// message without an entry makes Send throw, because First finds nothing.
    /// </summary>
    static readonly Dictionary<BluetoothMessageType, MatchMessage> messages = new()
    {
        [BluetoothMessageType.SendPlayerData] = MatchMessage.PlayerData,
        [BluetoothMessageType.SendFleetSetup] = MatchMessage.FleetSetup,
        [BluetoothMessageType.SendLoot] = MatchMessage.Loot,
        [BluetoothMessageType.SendShot] = MatchMessage.Shot,
        [BluetoothMessageType.SendGameSnapshot] = MatchMessage.GameSnapshot,
        [BluetoothMessageType.SendGameSnapshotProceeded] = MatchMessage.GameSnapshotProceeded,
        [BluetoothMessageType.SendRules] = MatchMessage.Rules,
        [BluetoothMessageType.SendDisconnectReason] = MatchMessage.DisconnectReason,
        [BluetoothMessageType.SendRematchRequest] = MatchMessage.RematchRequest,
        [BluetoothMessageType.SendGameSetupData] = MatchMessage.GameSetupData,
        [BluetoothMessageType.SendReconnectRejection] = MatchMessage.ReconnectRejection,
        [BluetoothMessageType.SendUpdateGameRules] = MatchMessage.UpdateGameRules,
        [BluetoothMessageType.SendChatMessage] = MatchMessage.ChatMessage,
        [BluetoothMessageType.SendShots] = MatchMessage.Shots,
    };

    readonly SimpleAndroidBluetoothManager manager = new(adapter);

    public override NetworkerType NetworkerType => NetworkerType.Bluetooth;
    public override bool IsHost => manager.IsHost;
    public override string LocalId => manager.LocalId;

    protected override (string Column, string Row) PlaceKeys => ("px", "py");

    public override void StartServer()
    {
        ShowWait("Windows/... waiting for somebody nearby!");
        manager.StartGameServer();
    }

    public override void StartClient()
    {
        ShowWait("Windows/... looking for a game nearby");
        manager.ConnectToGameServer();
    }

    public override void Disconnect(Action? callback)
    {
        // The callback does not wait for an event of the manager; it runs as soon as this call
        // returns.
        manager.Disconnect();
        callback?.Invoke();
    }

    /// <summary>This side ends the connection, so its loss is no news here.</summary>
    public override void RPC_SendDisconnectReason(NetworkDisconnectReason reason, Action? callback)
    {
        DisconnectionReason = NetworkDisconnectReason.AbortedSelf;
        // With a callback, the wait of LastWordsTake starts only when the base class calls back.
        // Without one, null is passed on and no wait is started.
        base.RPC_SendDisconnectReason(
            reason, callback is null ? null : () => Run(EngineExtensions.CallMethodOnWaitForSeconds(this, callback, LastWordsTake)));
    }

    protected override void Created()
    {
        Owner.Add(manager);
        manager.Connected += OnConnectionEstablished;
        manager.ConnectingFailed += OnConnectionFailed;
        manager.Lost += () => OnOpponentDisconnectedFromNetwork(NetworkDisconnectReason.None);
        manager.Received += (type, payload) =>
        {
            // A type without an entry, such as Undefined, is dropped silently.
            if (messages.TryGetValue(type, out var message))
                Receive(message, Unwrap(message, payload));
        };
    }

    protected override void Send(MatchMessage message, object? content) =>
        manager.SendStringMessage(messages.First(pair => pair.Value == message).Key, Wrap(message, content));

    /// <summary>An envelope holds a record, so whatever is none gets one around it.</summary>
    Record Wrap(MatchMessage message, object? content)
    {
        // A list of shots travels as a record with the list under "l", a disconnect reason as one
        // with the reason under "r".
        if (KeyOf(message) is { } key)
            return new Record { [key] = content };
        var record = Json.AsRecord(content);
        if (message == MatchMessage.PlayerData)
            record["id"] = manager.LocalId;
        return record;
    }

    /// <summary>
    /// Undoes Wrap. If the payload or its key is missing, a list becomes empty and a reason 0,
    /// while other messages pass on the null.
    /// </summary>
    static object? Unwrap(MatchMessage message, Record? payload) => KeyOf(message) switch
    {
        null => payload,
        "l" => payload?.GetValueOrDefault("l") ?? new List<object?>(),
        var key => payload?.GetValueOrDefault(key) ?? 0L,
    };

    /// <summary>
    /// Null means that the content is a record already. Both directions ask here, so a changed key
    /// is no longer understood by a device that still uses the former one.
    /// </summary>
    static string? KeyOf(MatchMessage message) => message switch
    {
        MatchMessage.Loot or MatchMessage.Shots => "l",
        MatchMessage.DisconnectReason => "r",
        _ => null,
    };

    void OnConnectionFailed()
    {
        var reason = IsHost ? "Windows/No game can be opened here." : "Windows/Nobody nearby has opened a game.";
        // This comes before the new window is shown, or it would close that one, too. CallOff runs
        // only when the player closes it.
        WindowManager.KillAllWindows();
        TextWindow.ShowWindow(
            Texts.Of("System/Connection failed!"), Texts.Of(reason), priority: WindowPriority.Alert, instantShow: true, closeCallback: CallOff);
    }
}
