namespace Brinewake.Server.Content;

/// <summary>
/// News for all players, as it stands in news.json: a text for each language code, and "en" for all others. The type chooses the sign
/// ("alert", "bulb", "reward"); the action is "openUrl" or "openWindow" with its value. Who has read an id does not see it as new again.
/// </summary>
sealed record NewsItem(int Id, Dictionary<string, NewsItem.Text> Content)
{
    public string? Type { get; init; }
    public Click? Action { get; init; }

    public sealed record Text(string Hl, string Desc);
    public sealed record Click(string Type, string Value);

    /// <summary>The game keeps its own marks beside it.</summary>
    public sealed record Sent(NewsItem Data);

    public static Sent[] ReadAll(ContentFiles content) => [.. content.Read<List<NewsItem>>("news").Select(static item => new Sent(item))];
}
