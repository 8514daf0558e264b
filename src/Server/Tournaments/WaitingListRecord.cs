namespace Brinewake.Server.Tournaments;

public sealed class WaitingListRecord
{
    /// <summary>For which tournament they wait, as games read it.</summary>
    public Document? Setup { get; set; }

    /// <summary>Who has waited longest first.</summary>
    public List<Waiter> Waiters { get; init; } = [];

    public sealed record Waiter(string Player, Document Summary);
}
