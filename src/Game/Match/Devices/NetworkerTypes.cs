namespace Quarvel.Corvane.Networking;

/// <summary>Makes the transport of each kind, and knows which of them this game has. The menus show the modes that they carry.</summary>
public static class NetworkerTypes
{
    /// <summary>A desktop's network does all that Bluetooth could, so it is only there for who asks for it.</summary>
    public static bool OffersBluetooth { get; set; }

    /// <summary>Makes the way over the server.</summary>
    public static Func<Networker>? Online { get; set; }

    public static bool IsThere(NetworkerType type) => type switch
    {
        NetworkerType.Wifi => true,
        NetworkerType.Bluetooth => OffersBluetooth,
        _ => Online is not null,
    };

    internal static Networker Create(NetworkerType type) => type switch
    {
        NetworkerType.Wifi => new WifiNetworker(),
        NetworkerType.Bluetooth => new BluetoothNetworker(new PlayedBluetooth()),
        _ => Online?.Invoke() ?? throw new InvalidOperationException("Nothing carries online matches yet."),
    };
}
