namespace Quarvel.Corvane.Social;

/// <summary>A piece of news, or the headline above some of them. It is worded when it is read, so that it follows the player's language.</summary>
public sealed class NewsItem(Func<string> headline, Func<string>? description = null)
{
    public string Headline => headline();
    public string Description => description?.Invoke() ?? "";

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
        if (Words().Text("hl") is null)
            throw new FormatException("Some news has no text.");
        var action = data.Part("action");
        return new NewsItem(() => Words().Text("hl") ?? "", () => Words().Text("desc") ?? "")
        {
            Id = data.Int("id", 0),
            Type = data.Text("type") ?? "info",
            Action = action.Text("type") is { } type && action.Text("value") is { } value ? (type, value) : null,
        };

        RecordReader Words() => content.Part(content.Has(Localization.Current.LanguageCode) ? Localization.Current.LanguageCode : "en");
    }
}
