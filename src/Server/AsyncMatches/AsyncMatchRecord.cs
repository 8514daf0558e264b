namespace Brinewake.Server.AsyncMatches;

public sealed class AsyncMatchRecord
{
    public string[] Players { get; set; } = [];
    public long Version { get; set; }

    /// <summary>What only the games understand.</summary>
    public Document? State { get; set; }
    public string? LastCall { get; set; }
    public bool IsComplete { get; set; }
}
