namespace Brinewake.Wire;

/// <summary>A match that the server records. Each change makes a new version.</summary>
public sealed record AsyncMatchState(string MatchId, long Version)
{
    public Document? MatchState { get; init; }
    public bool? IsComplete { get; init; }
}
