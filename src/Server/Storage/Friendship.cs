namespace Brinewake.Server.Storage;

/// <summary>Somebody has made another player his friend. That one need not return it.</summary>
public sealed class Friendship
{
    public required string Player { get; init; }
    public required string Friend { get; init; }

    /// <summary>Since when, in unix milliseconds.</summary>
    public long At { get; init; }
}
