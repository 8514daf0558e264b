namespace Brinewake.Server.Matches;

/// <summary>An online match that a player has begun, until the server hears how it has ended.</summary>
/// <param name="At">Unix milliseconds.</param>
/// <param name="Rated">None for a quick match.</param>
public sealed record OpenMatch(long At, OpenMatch.Opponent? Rated = null)
{
    /// <summary>Against whom the player's rating is reckoned, as both stood at the start.</summary>
    public sealed record Opponent(string Id, string? Name, int Rating);
}
