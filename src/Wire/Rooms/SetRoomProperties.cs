namespace Brinewake.Wire;

/// <summary>Publishes what the other player should know of this one, such as "rankedGame".</summary>
public sealed record SetRoomProperties(string Room, Dictionary<string, long> Properties) : ICall<RoomPlayer>
{
    public static string Name => "room/properties";
}
