namespace Quarvel.Corvane;

/// <summary>What the server must hear of a match, and under which id it counts.</summary>
public sealed record MatchCall(string Account, string Script, string Id, Record Request)
{
    static readonly string begun = Forms.KeyOf(nameof(MatchEnd.Begun));

    /// <summary>The id of the call with which the match began whose end this tells; none when it needed no beginning.</summary>
    public string? Begun => Request.GetValueOrDefault(begun) as string;

    /// <summary>Whether it waits like these: no match ends that has not begun.</summary>
    public bool IsPostponed(IReadOnlySet<string> postponed) => postponed.Contains(Id) || (Begun is { } start && postponed.Contains(start));

    public Record ToDictionary() => new() { ["acc"] = Account, ["script"] = Script, ["id"] = Id, ["req"] = Request };

    public static MatchCall Read(Record stored) =>
        new((string)stored["acc"]!, (string)stored["script"]!, (string)stored["id"]!, Json.AsRecord(stored["req"]));
}
