namespace Brinewake.Wire;

/// <summary>A notice to a channel, which each reads in his own language.</summary>
public sealed class LocalizeMessageData
{
    public LocalizeMessageData() { }

    public LocalizeMessageData(string rawMessage, string? category = null, string? tag = null) =>
        (RawMessage, Category, Tag) = (rawMessage, category, tag);

    public LocalizeMessageData(Record dict) => FromDictionary(dict);

    /// <summary>The key of its text, and the table in which it stands.</summary>
    public string? RawMessage { get; set; }
    public string? Category { get; set; }

    /// <summary>The text's placeholders with their braces, and what comes there.</summary>
    public OrderedDictionary<string, string>? PlaceholdersAndReplacements { get; set; }

    /// <summary>The colour of what comes there, as markup. Whoever shows it takes one of his own instead.</summary>
    public string? Tag { get; set; }

    public void AddPlaceholder(string placeholder, string replacement) => (PlaceholdersAndReplacements ??= [])[placeholder] = replacement;

    public Record ToDictionary() => StoredFields.Write(Visit);
    public void FromDictionary(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);

    void Visit(StoredFields fields)
    {
        RawMessage = fields.Text("RawMessage", RawMessage);
        Tag = fields.RareText("Tag", Tag);
        PlaceholdersAndReplacements = fields.RareValue(
            "PlaceholdersAndReplacements", PlaceholdersAndReplacements,
            static words => new OrderedDictionary<string, string>(
                Json.AsRecord(words).Select(static word => KeyValuePair.Create(word.Key, QVHelper.SafeStringCast(word.Value) ?? ""))),
            static words => new Record(words.Select(static word => KeyValuePair.Create(word.Key, (object?)word.Value))));
        Category = fields.RareText("Category", Category);
    }
}
