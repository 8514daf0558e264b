namespace Quarvel.Corvane.Networking;

/// <summary>Makes the transport of each kind.</summary>
static class NetworkerTypes
{
    public static Networker Create(NetworkerType type) => type switch
    {
        NetworkerType.Wifi => new WifiNetworker(),
        NetworkerType.Bluetooth => new BluetoothNetworker(new PlayedBluetooth()),
        // Waits for online matches.
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such transport yet."),
    };
}
