namespace Brinewake.Wire;

/// <summary>The answer to who entered a room: its name, he himself, and the other one if he is there already.</summary>
public sealed record RoomView(string Room, RoomPlayer Self)
{
    public RoomPlayer? Other { get; init; }
}
