namespace Quarvel.Corvane.UserEvents;

/// <summary>Something that a player has won, as it is to be told to him.</summary>
/// <param name="Account">Whose it is; empty while nobody has signed in on this device.</param>
/// <param name="Content">What its window needs.</param>
public sealed record Present(string Id, string Account, PresentKind Kind, Record Content)
{
    public RecordReader Read => new(Content);

    public Record ToDictionary() => new() { ["id"] = Id, ["account"] = Account, ["kind"] = Kind.ToString(), ["content"] = Content };

    /// <summary>None of a kind that this version does not know.</summary>
    public static Present? From(object? stored)
    {
        var present = Json.AsRecord(stored);
        return Enum.TryParse<PresentKind>(present.GetValueOrDefault("kind") as string, out var kind)
            ? new(present["id"] as string ?? "", present["account"] as string ?? "", kind, Json.AsRecord(present["content"]))
            : null;
    }
}
