namespace Brinewake.Server.Economy;

/// <summary>What players earn beside their matches, as awards.json says.</summary>
sealed class Awards
{
    /// <summary>For each currency the amount at each experience.</summary>
    public Dictionary<string, Dictionary<long, long>> Milestones { get; init; } = [];
    public Pace Finds { get; init; } = new(5000, 1000);
    public Pace Experience { get; init; } = new(50_000, 200);

    /// <summary>For the points of matches that no room has seen.</summary>
    public Pace Scores { get; init; } = new(100_000, 50);

    /// <summary>By the code with which games ask for the reward of a video.</summary>
    public Dictionary<int, Video> Videos { get; init; } = [];

    /// <summary>By the code that players type.</summary>
    public Dictionary<string, GiftCode> GiftCodes { get; init; } = [];

    public sealed record Video(string Currency, long Amount, int EachDay);

    /// <summary>Pays once for an account. The emblem is the game's to give.</summary>
    public sealed record GiftCode(DateTimeOffset? Until = null, long Gold = 0, long UniBlueprints = 0, int? Emblem = null)
    {
        public string? Headline { get; init; }
        public string? Description { get; init; }
    }
}
