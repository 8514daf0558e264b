namespace Brinewake.Server.Tournaments;

public sealed class WaitingListRecord
{
    /// <summary>Who has waited longest first.</summary>
    public List<Waiter> Waiters { get; init; } = [];

    public sealed record Waiter(string Player, Document Summary);
}
