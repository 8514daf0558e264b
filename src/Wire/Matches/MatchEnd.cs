namespace Brinewake.Wire;

/// <summary>How a match has ended for the player. What another of his devices tells late may come when his next match is on.</summary>
public record MatchEnd : Finds
{
    /// <summary>The id of the call with which it began; none when it needed no beginning.</summary>
    public string? Begun { get; init; }
}
