namespace Quarvel.Corvane.Networking;

/// <summary>
/// The radio of a device: it offers a service, or finds another device that does, and carries texts between the two. Its events come in the
/// game's frames.
/// </summary>
public interface IBluetoothAdapter
{
    event Action? AdapterEnabled;
    event Action? ServerStarted;

    /// <summary>Also raised in place of <see cref="ServerStarted"/> when nothing can be offered.</summary>
    event Action? ServerStopped;
    event Action? ConnectingToServer;

    /// <summary>A device that offers the service was found; tells its name.</summary>
    event Action<string>? DeviceSelected;
    event Action? ConnectingFailed;
    event Action? DeviceConnected;

    /// <summary>The other device is gone. Not raised when this one lets go.</summary>
    event Action? DeviceDisconnected;
    event Action<string>? MessageReceived;

    bool IsEnabled { get; }

    /// <summary>Called once, before anything else; the adapter may live on this object.</summary>
    void Init(SceneObject place);

    /// <summary>Asks for the radio to be switched on, which its owner may refuse.</summary>
    void Enable();
    void CreateServer(string serviceId);
    void ConnectToServer(string serviceId);
    void StopServer();
    void Disconnect();
    void Write(string text);
}
