namespace Brinewake.Wire;

/// <summary>A player's row in a board.</summary>
/// <param name="Rank">From 1.</param>
public sealed record LeaderboardRow(string PlayerId, int Rank, long Score)
{
    public string? Name { get; init; }
    public string? PictureUrl { get; init; }

    /// <summary>How the player describes himself for this board: his record in "zpd_statistics".</summary>
    public Document? Data { get; init; }

    /// <summary>What the server has counted of his matches: his honor, and how many have counted this week.</summary>
    public Document? Extra { get; init; }

    /// <summary>How he describes himself to everybody: his portrait, his country and the like.</summary>
    public Document? SummaryFriendData { get; init; }
}
