namespace Brinewake.Wire;

/// <summary>
/// News for all players: a text for each language code, and "en" for all others. The type chooses the sign ("alert", "bulb", "reward"); the
/// action is "openUrl" or "openWindow" with its value. Who has read an id does not see it as new again.
/// </summary>
public sealed record PublishedNews(int Id, Dictionary<string, PublishedNews.Text> Content)
{
    public string? Type { get; init; }
    public Click? Action { get; init; }

    public sealed record Text(string Hl, string Desc);
    public sealed record Click(string Type, string Value);

    /// <summary>The game keeps its own marks beside it.</summary>
    public sealed record Sent(PublishedNews Data);
}
