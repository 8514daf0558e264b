namespace Quarvel.Corvane.Chat;

/// <summary>
/// What can be said in a match without typing. Only the name travels: each side reads a phrase in its own language, and draws the
/// picture itself (<see cref="Quarvel.Corvane.Emojis"/>), so a name never changes.
/// </summary>
public static class PredefinedChatMessages
{
    const int PhrasesOfEachKind = 10;

    /// <summary>Phrases are keys of the texts' table "Chat".</summary>
    public static IReadOnlyList<string> Greetings { get; } = Phrases("greetings");
    public static IReadOnlyList<string> Battle { get; } = Phrases("battle");
    public static IReadOnlyList<string> Anger { get; } = Phrases("anger");

    public static IReadOnlyList<string> Emojis { get; } =
    [
        "People_000", "People_001", "People_003", "People_004", "People_005", "People_006", "People_011", "People_012", "People_013",
        "People_014", "People_015", "People_016", "People_018", "People_020", "People_022", "People_023", "People_033", "People_038",
        "People_043", "People_049", "People_056", "People_057", "People_172", "Nature_038", "Nature_084", "Objects_072", "Objects_138",
        "Objects_175", "Objects_179", "Objects_181", "Objects_206", "Symbols_064", "Symbols_065", "Symbols_085",
    ];

    public static IReadOnlyList<string> AnimatedEmojis { get; } =
    [
        "Emoji angel", "Emoji beg", "Emoji angry 01", "Emoji boom head", "Emoji clown", "Emoji cold", "Emoji cowboy", "Emoji crazy",
        "Emoji cry 02", "Emoji dead", "Emoji devil smile", "Emoji disgust 01", "Emoji exhaling", "Emoji eyes spiral", "Emoji happy 01",
        "Emoji happy 02", "Emoji happy 04", "Emoji happy 07", "Emoji hearts 01", "Emoji hearts 02", "Emoji kiss 01", "Emoji nausea",
        "Emoji nerdy face", "Emoji party", "Emoji pocker face 01", "Emoji roll eyes", "Emoji sad 02", "Emoji sad 09", "Emoji sceptic",
        "Emoji scream", "Emoji sick 02", "Emoji silence", "Emoji sleep 02", "Emoji smile 03", "Emoji smile 05", "Emoji smile tongue 01",
        "Emoji smile tongue 03", "Emoji stars", "Emoji sunglasses", "Emoji surprise 03", "Emoji surprise 07", "Emoji teeth 01", "Emoji think",
        "Emoji tired 01", "Emoji tricky 01", "Emoji vomit", "Emoji wink", "Emoji with monocle", "Emoji zip",
    ];

    /// <summary>Names of phrases and emojis lead to texts and pictures, so only those that exist count.</summary>
    public static bool CanBeSaid(ChatMessageType type, string? text) => text is not null && type switch
    {
        ChatMessageType.TextMessage => true,
        ChatMessageType.PredefinedMessage => Greetings.Contains(text) || Battle.Contains(text) || Anger.Contains(text),
        ChatMessageType.Emoji => Emojis.Contains(text),
        ChatMessageType.AnimatedEmoji => AnimatedEmojis.Contains(text),
        _ => false,
    };

    static string[] Phrases(string kind) => [.. Enumerable.Range(1, PhrasesOfEachKind).Select(number => $"{kind}_text_{UnitRecord.Text(number)}")];
}
