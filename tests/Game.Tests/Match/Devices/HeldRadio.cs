namespace Quarvel.Corvane.Tests.Match.Devices;

/// <summary>Keeps what is written, and lets the test say what arrives.</summary>
sealed class HeldRadio : IBluetoothAdapter
{
    public event Action? AdapterEnabled { add { } remove { } }
    public event Action? ServerStarted { add { } remove { } }
    public event Action? ServerStopped { add { } remove { } }
    public event Action? ConnectingToServer { add { } remove { } }
    public event Action<string>? DeviceSelected { add { } remove { } }
    public event Action? ConnectingFailed { add { } remove { } }
    public event Action? DeviceConnected { add { } remove { } }
    public event Action? DeviceDisconnected { add { } remove { } }
    public event Action<string>? MessageReceived;

    public bool IsEnabled => true;
    public string Written { get; private set; } = "";

    public void Init(SceneObject place) { }
    public void Enable() { }
    public void CreateServer(string serviceId) { }
    public void ConnectToServer(string serviceId) { }
    public void StopServer() { }
    public void Disconnect() { }
    public void Write(string text) => Written = text;
    public void Arrive(string text) => MessageReceived?.Invoke(text);
}
