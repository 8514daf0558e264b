namespace Brinewake.Wire;

/// <summary>What happens in a room: one of these at a time. Who has missed one is told again at his next sign.</summary>
public sealed record RoomNotice(string Room)
{
    public RoomPlayer? Entered { get; init; }

    /// <summary>Who is no longer there; also the hearer himself, when his line was silent for too long or he entered from elsewhere.</summary>
    public RoomPlayer? Left { get; init; }
    public RoomPlayer? Changed { get; init; }
    public RoomMessage? Message { get; init; }
}
