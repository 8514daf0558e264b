namespace Quarvel.Corvane;

/// <summary>The emblem beside a player's name.</summary>
public sealed class Emblem : Adornment
{
    public Emblem(int id = 0) : base(id) { }

    /// <summary>Older records name the emblem as "t".</summary>
    public Emblem(Record dict) : base(0)
    {
        FromDictionary(dict);
        Id = new RecordReader(dict).Int("t", Id);
    }

    public override Record ToDictionary()
    {
        var record = base.ToDictionary();
        record["t"] = (long)Id;
        return record;
    }
}
