namespace Brinewake.Server.Storage;

/// <summary>A process of this server, as all of them know it. The row without an address counts the changes of the whole table.</summary>
public sealed class Member
{
    public const string WholeTable = "";

    public required string Address { get; init; }
    public long Version { get; init; }
    public int Status { get; init; }
    public string Name { get; init; } = "";
    public long StartedAt { get; init; }
    public long AliveAt { get; init; }

    /// <summary>Who found it silent, and when.</summary>
    public string Suspicions { get; init; } = "";

    /// <summary>Where games reach it; none while it starts.</summary>
    public string? Url { get; init; }
}
