namespace Quarvel.Corvane;

/// <summary>Something that a player shows on his plate. Number 0 stands for none.</summary>
public abstract class Adornment(int id)
{
    public int Id { get; protected set; } = id;
    public DurableOwnType OwnType { get; set; } = DurableOwnType.PurchasedWithGold;

    /// <summary>Not looked at yet.</summary>
    public bool IsNew { get; set; }

    public virtual Record ToDictionary()
    {
        var record = new Record { ["id"] = (long)Id };
        if (OwnType != DurableOwnType.PurchasedWithGold)
            record["ot"] = (long)OwnType;
        record.AddIfNotZero("n", IsNew ? 1 : 0);
        return record;
    }

    protected void FromDictionary(Record dict)
    {
        var reader = new RecordReader(dict);
        Id = reader.Int("id", Id);
        OwnType = (DurableOwnType)reader.Int("ot", (int)OwnType);
        IsNew = reader.Has("n");
    }
}
