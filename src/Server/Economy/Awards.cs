namespace Brinewake.Server.Economy;

/// <summary>What players earn beside their matches, as awards.json says.</summary>
sealed class Awards
{
    /// <summary>For each currency the amount at each experience.</summary>
    public Dictionary<string, Dictionary<long, long>> Milestones { get; init; } = [];
    public FindLimit Finds { get; init; } = new();

    /// <summary>By the code with which games ask for the reward of a video.</summary>
    public Dictionary<int, Video> Videos { get; init; } = [];

    /// <summary>By the code that players type.</summary>
    public Dictionary<string, GiftCode> GiftCodes { get; init; } = [];

    /// <summary>How many universal blueprints may come at once, and the time that each takes to find.</summary>
    public sealed record FindLimit(long AtOnce = 5000, long Milliseconds = 1000);

    public sealed record Video(string Currency, long Amount, int EachDay);

    /// <summary>Pays once for an account. The emblem is the game's to give.</summary>
    public sealed record GiftCode(DateTimeOffset? Until = null, long Gold = 0, long UniBlueprints = 0, int? Emblem = null)
    {
        public string? Headline { get; init; }
        public string? Description { get; init; }
    }
}
