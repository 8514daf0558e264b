namespace Quarvel.Corvane;

/// <summary>A document on its way to the server. By its id the server takes it once, however often it is sent.</summary>
public sealed record KeptChange(KeptDocument Document, string Id, Record Content)
{
    public Record ToDictionary() => new() { ["doc"] = Document.Name, ["id"] = Id, ["data"] = Content };

    /// <summary>None when this version of the game knows no such document.</summary>
    public static KeptChange? Read(Record stored, IReadOnlyList<KeptDocument> documents) =>
        documents.FirstOrDefault(document => document.Name == stored.GetValueOrDefault("doc") as string) is { } document
            && stored.GetValueOrDefault("id") is string id && stored.GetValueOrDefault("data") is Record content
                ? new KeptChange(document, id, content) : null;
}
