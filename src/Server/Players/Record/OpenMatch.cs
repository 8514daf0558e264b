namespace Brinewake.Server.Players;

/// <summary>An online match that a player has begun, until the server hears how it has ended.</summary>
/// <param name="At">Unix milliseconds.</param>
/// <param name="Rated">None for a quick match.</param>
/// <param name="Room">Where it is played; none when the server knows of no such room.</param>
/// <param name="Meeting">Its number there.</param>
/// <param name="Call">The id of the call with which he began it; none in older records.</param>
public sealed record OpenMatch(long At, OpenMatch.Opponent? Rated = null, string? Room = null, long Meeting = 0, string? Call = null)
{
    /// <summary>Whether a report means this match. Older games name none.</summary>
    public bool HasBegunWith(string? call) => call is null || Call is null || call == Call;

    /// <summary>Against whom the player's rating is reckoned, as both stood at the start.</summary>
    public sealed record Opponent(string Id, string? Name, int Rating);
}
