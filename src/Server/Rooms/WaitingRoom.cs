namespace Brinewake.Server.Rooms;

/// <summary>A room in which somebody waits, or in which two have just met.</summary>
public sealed class WaitingRoom
{
    public required string Room { get; init; }
    public required Visitor Creator { get; init; }
    public required Record Properties { get; init; }
    public string? Expected { get; init; }

    /// <summary>Who was sent there. It stays known for a while, since his call may come again.</summary>
    public Visitor? Guest { get; set; }

    /// <summary>When that was, in unix milliseconds.</summary>
    public long MetAt { get; set; }
    public bool HasEntered { get; set; }
}
