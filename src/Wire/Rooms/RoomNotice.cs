namespace Brinewake.Wire;

/// <summary>What happens in a room: one of these at a time. Who is there is told again whenever a line was taken up.</summary>
public sealed record RoomNotice(string Room)
{
    public RoomPlayer? Entered { get; init; }
    public RoomPlayer? Left { get; init; }
    public RoomPlayer? Changed { get; init; }
    public RoomMessage? Message { get; init; }
}
