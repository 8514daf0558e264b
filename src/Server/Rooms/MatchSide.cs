namespace Brinewake.Server.Rooms;

/// <summary>One player's part in a match, as he has told it in the room. Tiles are numbered by rows.</summary>
public sealed class MatchSide
{
    public required string Player { get; init; }

    /// <summary>Where his ships stand; none before he has placed them.</summary>
    public HashSet<int>? Ships { get; set; }

    /// <summary>Whether he has hidden what his opponent may find.</summary>
    public bool HasHidden { get; set; }

    /// <summary>The tiles of his board at which shots have fallen.</summary>
    public HashSet<int> Shots { get; init; } = [];

    /// <summary>His targets, until the other one has fired, too.</summary>
    public List<int>? Salvo { get; set; }

    internal int Steps => (Ships is null ? 0 : 1) + (HasHidden ? 1 : 0) + (Salvo is null ? 0 : 1);
    internal bool IsSunk => Ships is { Count: > 0 } ships && ships.IsSubsetOf(Shots);
}
