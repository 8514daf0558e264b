namespace Brinewake.Wire;

/// <summary>Enters a room by its name. Who was in it before always gets a new number.</summary>
public sealed record JoinRoom(string GameVersion, string Room) : ICall<RoomView>
{
    public static string Name => "room/join";

    /// <summary>Enters only when the room still keeps this player's seat.</summary>
    public bool Rejoin { get; init; }

    /// <summary>Enters no match that both players of a tournament's game have left: a new one will have the same name.</summary>
    public bool IsNew { get; init; }
}
