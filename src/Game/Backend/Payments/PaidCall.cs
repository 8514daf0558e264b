namespace Quarvel.Corvane;

/// <summary>A purchase or an award as it goes to the server: what was wished, and under which id it counts.</summary>
public sealed record PaidCall(string Account, string Wish, string Id, Record Request)
{
    public string Script => Wish.Split(' ')[0];

    /// <summary>What was wished, as the server was asked for it.</summary>
    public T ReadRequest<T>() where T : ICall => Forms.Read<T>(Request);

    public Record ToDictionary() => new() { ["acc"] = Account, ["wish"] = Wish, ["id"] = Id, ["req"] = Request };

    public static PaidCall Read(Record stored) =>
        new((string)stored["acc"]!, (string)stored["wish"]!, (string)stored["id"]!, Json.AsRecord(stored["req"]));
}
