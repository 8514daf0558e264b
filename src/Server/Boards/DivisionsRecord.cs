namespace Brinewake.Server.Boards;

public sealed class DivisionsRecord
{
    /// <summary>How many there are.</summary>
    public int Count { get; set; }

    /// <summary>For each tier the number of the division that fills, and how many have joined it.</summary>
    public Dictionary<int, Filling> Tiers { get; init; } = [];

    public sealed record Filling(int Number, int Players);
}
