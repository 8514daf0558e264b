namespace Quarvel.Corvane;

/// <summary>
/// How the player stands, as the server has told it last. Answers overtake each other, and one that got lost comes again as it first was: what
/// is older than the known changes nothing.
/// </summary>
/// <param name="statistics">Some answers tell only what they have changed.</param>
/// <param name="attributes">They come all together: one that is missing there no longer holds.</param>
/// <param name="currencies">The balance of each currency.</param>
public sealed class PlayerStanding(AnswerTable statistics, AnswerTable attributes, AnswerTable currencies)
{
    const string Attributes = "attributes";

    /// <summary>Under which keys answers tell the balances.</summary>
    static readonly string[] balances = ["currencyMap", "currency", "currencyBalances"];

    /// <summary>From which version of the player's record each value is.</summary>
    readonly Dictionary<string, long> versions = [];

    /// <summary>The newest version of his record of which anything is known here.</summary>
    public long Newest => versions.Count > 0 ? versions.Values.Max() : 0;

    /// <summary>Takes over all of it that an answer tells.</summary>
    public void Read(Record told)
    {
        ReadStatistics(told);
        ReadBalances(told);
        ReadAttributes(told);
    }

    public void ReadStatistics(Record told) => Read(told, "statistics", "statistics", statistics.Read);

    public void ReadBalances(Record told)
    {
        foreach (var key in balances)
            Read(told, key, "balances", fresh => currencies.ReadInner(fresh, "balance"));
    }

    public void ReadAttributes(Record told)
    {
        if (told.GetValueOrDefault(Attributes) is Record all && Renews(told, Attributes))
            attributes.Read(all);
    }

    /// <summary>For the next account.</summary>
    public void Forget() => versions.Clear();

    /// <summary>
    /// A server that tells less than was known before it was asked stands on an older copy, which holds from now on.
    /// </summary>
    public void Compare(Record told, long knownBefore)
    {
        if (VersionOf(told) < knownBefore)
            Forget();
    }

    /// <summary>Whether what is told takes the place of what is known.</summary>
    public bool Renews(Record told, string value)
    {
        if (VersionOf(told) is not { } version)
            return true;
        if (version < versions.GetValueOrDefault(value))
            return false;
        versions[value] = version;
        return true;
    }

    /// <summary>None from a server that does not number them yet: then every answer counts.</summary>
    static long? VersionOf(Record told) =>
        new RecordReader(told) is var reader && reader.Has(Protocol.RecordVersion) ? reader.Long(Protocol.RecordVersion, 0) : null;

    void Read(Record told, string key, string kind, Action<Record> take)
    {
        if (told.GetValueOrDefault(key) is Record values)
            take(new Record(values.Where(value => Renews(told, $"{kind} {value.Key}"))));
    }
}
