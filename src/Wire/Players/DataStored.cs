namespace Brinewake.Wire;

/// <summary>
/// The server has stored a part of the player's data. The statistics tell the version that they have now; whoever stored it knows this one.
/// </summary>
public sealed record DataStored(Dictionary<string, long> Statistics)
{
    /// <summary>The statistic that rises with each change. It begins at 0.</summary>
    public const string Version = "dataVersion";

    public static DataStored As(long version) => new(new Dictionary<string, long> { [Version] = version });
}
