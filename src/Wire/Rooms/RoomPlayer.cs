namespace Brinewake.Wire;

/// <summary>Who sits in a room. Number 1 made it, 2 joined; who comes again gets a higher one.</summary>
public sealed record RoomPlayer(int Number, string Id, string? Name = null)
{
    /// <summary>Grows each time that somebody enters. What was said to an earlier visit is not for the next one.</summary>
    public long Visit { get; init; }

    /// <summary>What the server has counted of him, under the keys by which his game describes him. It goes before what that says.</summary>
    public Document? Merits { get; init; }
    public Dictionary<string, long> Properties { get; init; } = [];

    /// <summary>Grows with each change of the properties, so that an older notice never replaces a newer one.</summary>
    public long Version { get; init; }
}
