namespace Quarvel.Corvane;

/// <summary>What the server must hear of a match, and under which id it counts.</summary>
public sealed record MatchCall(string Account, string Script, string Id, Record Request)
{
    public Record ToDictionary() => new() { ["acc"] = Account, ["script"] = Script, ["id"] = Id, ["req"] = Request };

    public static MatchCall Read(Record stored) =>
        new((string)stored["acc"]!, (string)stored["script"]!, (string)stored["id"]!, Json.AsRecord(stored["req"]));
}
