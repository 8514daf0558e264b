namespace Quarvel.Corvane.Networking;

/// <summary>The kinds of transport. Stored and sent as its number.</summary>
public enum NetworkerType
{
    Wifi = 0,
    Bluetooth = 1,
    Online = 2,
}
