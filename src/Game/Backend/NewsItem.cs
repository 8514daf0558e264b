namespace Quarvel.Corvane.Social;

/// <summary>A piece of news, or the headline above some of them.</summary>
public sealed class NewsItem(string headline, string description = "")
{
    public string Headline => headline;
    public string Description => description;

    /// <summary>Only news from the server has one.</summary>
    public int? Id { get; init; }
    public bool IsHeadline { get; init; }

    /// <summary>Chooses the sign: "alert", "bulb", "reward", or plain information.</summary>
    public string Type { get; init; } = "info";

    /// <summary>What a tap does: "openWindow" or "openUrl", and which one.</summary>
    public (string Type, string Value)? Action { get; init; }

    /// <summary>The order of the game's own news, the highest first.</summary>
    public int Priority { get; init; }
    public bool IsSeen { get; internal set; }

    /// <summary>In the player's language, or else in English.</summary>
    internal static NewsItem Read(Record entry)
    {
        var data = RecordReader.Strict(Json.AsRecord(entry["data"]));
        var content = data.Part("content");
        var text = content.Part(content.Has(Localization.Current.LanguageCode) ? Localization.Current.LanguageCode : "en");
        var action = data.Part("action");
        return new NewsItem(text.Text("hl") ?? throw new FormatException("Some news has no text."), text.Text("desc") ?? "")
        {
            Id = data.Int("id", 0),
            Type = data.Text("type") ?? "info",
            Action = action.Text("type") is { } type && action.Text("value") is { } value ? (type, value) : null,
        };
    }
}
