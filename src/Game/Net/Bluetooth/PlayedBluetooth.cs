namespace Quarvel.Corvane.Networking;

/// <summary>
/// Plays a radio over the local network, since a desktop seldom has one that games can use. Like a real one it can be off, and it takes the
/// first device that offers the service.
/// </summary>
public sealed class PlayedBluetooth(bool isEnabled = true) : Component, IBluetoothAdapter
{
    const float SwitchingTakes = 0.5f;
    const double SearchTakes = 30;

    LanNetworkManager? air;
    double? searchEnds;
    bool isConnected;

    public event Action? AdapterEnabled;
    public event Action? ServerStarted;
    public event Action? ServerStopped;
    public event Action? ConnectingToServer;
    public event Action<string>? DeviceSelected;
    public event Action? ConnectingFailed;
    public event Action? DeviceConnected;
    public event Action? DeviceDisconnected;
    public event Action<string>? MessageReceived;

    public bool IsEnabled { get; private set; } = isEnabled;

    static double Now => Host.Current.Clock.RealTime.TotalSeconds;

    public void Init(SceneObject place) => place.Add(this);

    public void Enable() => Run(EngineExtensions.CallMethodOnWaitForSeconds(this, SwitchOn, SwitchingTakes));

    public void CreateServer(string serviceId)
    {
        var isOpen = Tune(serviceId).StartGameHost(new Record { ["n"] = "Brinewake", ["rt"] = 0L, ["fst"] = 0L });
        (isOpen ? ServerStarted : ServerStopped)?.Invoke();
    }

    public void ConnectToServer(string serviceId)
    {
        Tune(serviceId).SearchGameHosts();
        searchEnds = Now + SearchTakes;
        ConnectingToServer?.Invoke();
    }

    public void StopServer()
    {
        // Who has found the other device offers nothing any more, and keeps him.
        if (!isConnected)
            air?.Stop();
        ServerStopped?.Invoke();
    }

    public void Disconnect()
    {
        (isConnected, searchEnds) = (false, null);
        air?.Stop();
    }

    public void Write(string text) => air?.SendMessage("", text);

    protected override void Frame()
    {
        if (searchEnds is not { } end)
            return;
        if (air!.DiscoveredServers is [var first, ..])
        {
            searchEnds = null;
            DeviceSelected?.Invoke(first.GameName);
            air.ConnectToHost(first);
        }
        else if (Now > end)
        {
            Disconnect();
            ConnectingFailed?.Invoke();
        }
    }

    void SwitchOn()
    {
        IsEnabled = true;
        AdapterEnabled?.Invoke();
    }

    /// <summary>Devices hear each other only within one service.</summary>
    LanNetworkManager Tune(string serviceId)
    {
        Disconnect();
        if (air?.Service == serviceId)
            return air;
        air = Owner.Add(new LanNetworkManager(serviceId));
        air.Connected += () =>
        {
            isConnected = true;
            DeviceConnected?.Invoke();
        };
        air.Lost += _ =>
        {
            var wasConnected = isConnected;
            isConnected = false;
            (wasConnected ? DeviceDisconnected : ConnectingFailed)?.Invoke();
        };
        air.Received += (_, content) =>
        {
            if (content is string text)
                MessageReceived?.Invoke(text);
        };
        return air;
    }
}
