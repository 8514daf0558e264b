namespace Quarvel.Corvane;

/// <summary>Something that the player buys or earns: the script of the server that books it, what it hears, and how its answer is read.</summary>
sealed record Payment(string Script, Record Request)
{
    /// <summary>Without this member in the answer nothing was paid, which <see cref="Fault"/> then says.</summary>
    public string? Proof { get; init; }
    public string Fault { get; init; } = "";

    /// <summary>What to say in place of the server's own words when it refuses the money.</summary>
    public string? Shortage { get; init; }

    /// <summary>What the player can have only once, whatever it costs by then.</summary>
    public string? Ware { get; init; }

    /// <summary>Whether what was found since the server last heard of it can be spent at once.</summary>
    public bool TellsFinds { get; init; }

    /// <summary>Whether the same once more never means the one that has no answer yet: each video was watched.</summary>
    public bool IsAlwaysNew { get; init; }

    /// <summary>Whether he stands before the counter. Should the server die, he is told soon, and gets later what he has paid for.</summary>
    public bool IsWatched { get; init; }
}
