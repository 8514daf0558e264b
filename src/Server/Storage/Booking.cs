namespace Brinewake.Server.Storage;

/// <summary>The first answer to a call that changed something. Stored with the change, it keeps that from happening again.</summary>
public sealed class Booking
{
    public required string Player { get; init; }
    public required string Script { get; init; }
    public required string Id { get; init; }
    public required string Answer { get; init; }

    /// <summary>Unix milliseconds.</summary>
    public long At { get; init; }
}
