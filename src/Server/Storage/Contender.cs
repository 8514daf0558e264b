namespace Brinewake.Server.Storage;

/// <summary>How a player stands with knockout tournaments. There is one row for each at most, so nobody plays in two.</summary>
public sealed class Contender
{
    public required string Player { get; init; }

    /// <summary>Whose invitation he has accepted, or who owns the tournament in which he plays.</summary>
    public string? Host { get; init; }

    /// <summary>The one in which he still has a game.</summary>
    public string? Tournament { get; init; }

    /// <summary>When he has accepted, in unix milliseconds.</summary>
    public long At { get; init; }

    /// <summary>Tells two that change the row at once from each other.</summary>
    public long Version { get; init; }

    /// <summary>Tournaments that he has won, and of which his own record knows nothing yet.</summary>
    public int WonOfFour { get; init; }
    public int WonOfEight { get; init; }

    /// <summary>His tournament has ended without a winner, and his game does not know it.</summary>
    public bool IsOver { get; init; }
}
