namespace Quarvel.Corvane.Networking;

/// <summary>
/// Opens or finds a game over the radio, and puts each message into an envelope: a record with the message's number, its content and the
/// sender, scrambled as a whole. Named after the phones that speak the same.
/// </summary>
public sealed class SimpleAndroidBluetoothManager(IBluetoothAdapter adapter) : Component
{
    const string ServiceId = "4e37b9a0-3f56-44bd-ae83-84600bc2f4ce";

    /// <summary>Waits until the adapter is on.</summary>
    Action? onEnabled;

    public event Action? Connected;
    public event Action? ConnectingFailed;
    public event Action? Lost;
    public event Action<BluetoothMessageType, Record?>? Received;

    public bool IsHost { get; private set; }
    public bool ServerIsRunning { get; private set; }

    /// <summary>The player's name for himself on this link.</summary>
    public string LocalId { get; private set; } = "";

    public void StartGameServer() => Take(isHost: true, "bluetoothId_host", () => adapter.CreateServer(ServiceId));
    public void ConnectToGameServer() => Take(isHost: false, "bluetoothId_client", () => adapter.ConnectToServer(ServiceId));

    public void Disconnect()
    {
        onEnabled = null;
        if (IsHost && ServerIsRunning)
        {
            adapter.StopServer();
            ServerIsRunning = false;
        }
        adapter.Disconnect();
    }

    public void SendStringMessage(BluetoothMessageType type, Record payload) =>
        adapter.Write(Json.Write(new Record { ["t"] = (long)type, ["d"] = payload, ["id"] = LocalId }).GetEncrypted());

    public void ReceivedStringMessage(string text)
    {
        if (!Json.TryReadRecord(text.GetDecrypted(), out var envelope))
            return;
        var type = (BluetoothMessageType)QVHelper.SafeIntCast(envelope.GetValueOrDefault("t", 0L));
        var payload = envelope.GetValueOrDefault("d") as Record;
        if (type == BluetoothMessageType.Undefined)
            Complain("BluetoothMessageType is undefined!");
        if (envelope.GetValueOrDefault("id") is null)
            Complain("Id is null!");
        if (payload is null)
            Complain("Message data is null!");
        if (type != BluetoothMessageType.Undefined)
            Received?.Invoke(type, payload);
    }

    protected override void Created()
    {
        adapter.Init(Owner);
        adapter.AdapterEnabled += OnAdapterEnabled;
        adapter.ServerStarted += () => ServerIsRunning = true;
        adapter.ServerStopped += OnServerStopped;
        adapter.ConnectingFailed += () => ConnectingFailed?.Invoke();
        adapter.DeviceConnected += () => Connected?.Invoke();
        adapter.DeviceDisconnected += () => Lost?.Invoke();
        adapter.MessageReceived += ReceivedStringMessage;
    }

    protected override void Destroyed() => Disconnect();

    void Take(bool isHost, string nameless, Action begin)
    {
        (IsHost, ServerIsRunning) = (isHost, false);
        LocalId = Profile.UniqueId is { Length: > 0 } id ? id : nameless;
        if (adapter.IsEnabled)
        {
            begin();
            return;
        }
        onEnabled = begin;
        adapter.Enable();
    }

    void OnAdapterEnabled()
    {
        var begin = onEnabled;
        onEnabled = null;
        begin?.Invoke();
    }

    /// <summary>A server that ends before it has begun could not be opened.</summary>
    void OnServerStopped()
    {
        if (!ServerIsRunning)
            ConnectingFailed?.Invoke();
    }

    static void Complain(string what) => Host.Current.Log.Error($"[{nameof(SimpleAndroidBluetoothManager)}] {what}");
}
