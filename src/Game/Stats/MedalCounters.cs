namespace Quarvel.Corvane;

/// <summary>What counts up to some medals, over all of the player's matches.</summary>
public sealed class MedalCounters
{
    static readonly string[] ships = ["bb", "cv", "cr", "ss", "dd", "pt", "sf"];

    /// <summary>Quick matches since the last medal for them.</summary>
    public int OnlinePlayStreak { get; set; }

    /// <summary>By kind of ship: matches since its last medal in which one was the first that the player sank.</summary>
    public int[] UnitDestroyedFirst { get; } = new int[ships.Length];

    public void Visit(StoredFields fields)
    {
        OnlinePlayStreak = fields.Number("op_str", OnlinePlayStreak);
        for (var i = 0; i < ships.Length; i++)
            UnitDestroyedFirst[i] = fields.Number("udf_" + ships[i], UnitDestroyedFirst[i]);
    }
}
