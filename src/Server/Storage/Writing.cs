namespace Brinewake.Server.Storage;

/// <summary>Where a player has written, or where somebody alone with him has: by this, his words are found when his account ends.</summary>
public sealed class Writing
{
    public required string Player { get; init; }

    /// <summary>The kind and the id of the record that keeps the words.</summary>
    public required string Kind { get; init; }
    public required string Place { get; init; }
}
