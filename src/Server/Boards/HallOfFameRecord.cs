namespace Brinewake.Server.Boards;

public sealed class HallOfFameRecord
{
    /// <summary>For each championship its last period whose winner has been entered.</summary>
    public Dictionary<string, int> Entered { get; init; } = [];
}
