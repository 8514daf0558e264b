namespace Brinewake.Server.Tournaments;

public sealed class WaitingListRecord
{
    /// <summary>For which tournament they wait, as games read it.</summary>
    public Document? Setup { get; set; }

    /// <summary>Who has waited longest first.</summary>
    public List<Waiter> Waiters { get; init; } = [];

    /// <summary>A tournament that has been promised to these. After a breakdown it begins all the same, and once.</summary>
    public Start? Starting { get; set; }

    public sealed record Start(string Id, Record State, List<Waiter> Waiters);

    public sealed record Waiter(string Player, Document Summary);
}
