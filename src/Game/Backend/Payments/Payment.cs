namespace Quarvel.Corvane;

/// <summary>How something is bought or earned, and what the player reads when he does not get it.</summary>
sealed record Payment
{
    /// <summary>What to say when nothing was due. Without it that is no failure.</summary>
    public string? Fault { get; init; }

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
