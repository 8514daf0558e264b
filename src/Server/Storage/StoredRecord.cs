namespace Brinewake.Server.Storage;

/// <summary>The record of one grain as JSON. Its version tells a grain that another one has written since it read.</summary>
public sealed class StoredRecord
{
    public required string Kind { get; init; }
    public required string Id { get; init; }
    public long Version { get; init; }
    public required string Text { get; init; }

    /// <summary>When it was stored, in unix milliseconds.</summary>
    public long At { get; init; }
}
