namespace Brinewake.Wire;

/// <summary>Enters a room by its name.</summary>
public sealed record JoinRoom(string GameVersion, string Room) : ICall
{
    public static string Name => "room/join";

    /// <summary>Comes back to the seat that the room still keeps; otherwise a returning player gets a new number.</summary>
    public bool Rejoin { get; init; }
}
