namespace Brinewake.Wire;

/// <summary>How a match has moved the player in a board.</summary>
/// <param name="VersionId">The number of its week or month.</param>
public sealed record BoardProgress(int VersionId)
{
    public long? Score { get; init; }

    /// <summary>By how many places he has risen, or fallen; none for his first match there.</summary>
    public int? Progress { get; init; }

    /// <summary>Games take its presence as a yes.</summary>
    public bool? IsFirstEntry { get; init; }
}
