namespace Brinewake.Server.Storage;

/// <summary>What a player has reached in one board. Stored in the commit that books what has brought it.</summary>
public sealed class Score
{
    public required string Player { get; init; }
    public required string Board { get; init; }

    /// <summary>The number of the board's week, month or season; 0 for one that never ends.</summary>
    public int Version { get; init; }
    public long Points { get; set; }

    /// <summary>Unix milliseconds. Of equal scores the older stands higher.</summary>
    public long At { get; set; }

    /// <summary>For ratings: the last week in which the player has done enough to keep his tier.</summary>
    public int Week { get; set; }

    /// <summary>Whether the player has been paid for his place, now that the board has closed.</summary>
    public bool IsSettled { get; set; }

    public Score Of(string player) => new()
    {
        Player = player, Board = Board, Version = Version, Points = Points, At = At, Week = Week, IsSettled = IsSettled,
    };
}
