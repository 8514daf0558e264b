namespace Brinewake.Wire;

/// <summary>Who sits in a room. Number 1 made it, 2 joined; who comes again as somebody new gets a higher one.</summary>
public sealed record RoomPlayer(int Number, string Id, string? Name = null)
{
    /// <summary>Changes each time a game enters. What was said to an earlier visit is not for the next one.</summary>
    public long Visit { get; init; }
    public bool IsHere { get; init; } = true;
    public Dictionary<string, long> Properties { get; init; } = [];
}
