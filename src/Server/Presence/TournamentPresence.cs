namespace Brinewake.Server.Presence;

static class TournamentPresence
{
    /// <summary>What a player does who is ready, plays, looks at the bracket or watches a film, by the game's numbers.</summary>
    static readonly long[] there = [20, 21, 22, 30];

    /// <summary>Whether nobody in a tournament need wait for him. Who has the game open and does something else is away.</summary>
    public static bool IsThere(string? activity) => Json.TryReadRecord(activity, out var record)
        && there.Contains(new RecordReader(record).Long("onlineStatus", 0));
}
