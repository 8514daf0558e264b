/*
 * Holds the state of one adornment, and turns it into a record and back. Cost, title and tint are
 * not part of that state: they are looked up through Data, with a default when the catalogue lacks
 * the number. A derived kind supplies Data, the collection Owned, and what wearing and awarding
 * mean. Claim and Award set the state first and then file this very object in Owned.
 */
namespace Quarvel.Corvane;

/// <summary>What all kinds of adornments have in common; each kind names its catalogue and where the player keeps his.</summary>
public abstract class DecorationBase<T> : IDecoration where T : DecorationBase<T>
{
    protected DecorationBase(int id, DurableOwnType ownType, bool isNew) => (Id, OwnType, IsNew) = (id, ownType, isNew);
    protected DecorationBase(Record dict) => FromDictionary(dict);

    public int Id { get; protected set; }
    public DurableOwnType OwnType { get; set; } = DurableOwnType.PurchasedWithGold;
    public bool IsNew { get; set; }
    public bool IsRotating { get; set; }
    public bool IsSeasonItem { get; set; }
    public bool IsNullInstance => Id == 0;
    public virtual bool IsOwned => Owned.Has(Id);
    public bool IsPurchasable => Data is { IsPurchasable: true };
    public int Cost => Data?.Cost ?? 0;
    public string LocalizedTitle => Data?.LocalizedName ?? "";
    public abstract string Type { get; }
    public abstract DecorationData? Data { get; }

    protected abstract OwnedThings<int, T> Owned { get; }
    /// <summary>
    /// The cast holds only when a kind names itself as T, as Frame does with
    /// DecorationBase&lt;Frame&gt;; the constraint alone would let it name another kind.
    /// </summary>
    T Self => (T)this;

    public void Claim(DurableOwnType ownType)
    {
        OwnType = ownType;
        Add();
    }

    public virtual void Award()
    {
        (OwnType, IsNew) = (DurableOwnType.Earned, true);
        // The event follows even when Add finds the thing there already. Emblem overrides Award
        // because its own Add raises the event.
        Add();
        RaiseAwarded();
    }

    public void MarkSeen()
    {
        IsNew = false;
        Owned.Save();
    }

    /// <summary>Whoever wears it has seen it, wherever he put it on.</summary>
    public void Apply()
    {
        Wear();
        // The object put on may be another one with the same number, such as one from the offer,
        // so the mark is taken from the owned one.
        if (Owned.Get(Id) is { IsNew: true } own)
            own.MarkSeen();
    }

    public void LoadOnImageTarget(Picture image) => LatestImage.Show(image, answer =>
    {
        // White for an unknown number keeps the tint of an earlier adornment from staying on a
        // picture that is used again.
        image.Tint = Data?.Tint ?? Rgba.White;
        if (Data is { } data && !IsNullInstance)
            data.LoadMainSprite(answer);
        else
            answer(null);
    });

    public virtual Record ToDictionary()
    {
        var record = new Record { ["id"] = (long)Id };
        // What is left out must equal what FromDictionary falls back to: a record with only "id" 5
        // reads back as number 5, bought with gold and not new.
        if (OwnType != DurableOwnType.PurchasedWithGold)
            record["ot"] = (long)OwnType;
        record.AddIfNotZero("n", IsNew ? 1 : 0);
        return record;
    }

    protected abstract void Wear();
    protected abstract void RaiseAwarded();

    /// <summary>False when the player had it before.</summary>
    protected virtual bool Add() => Owned.Add(Self);

    void FromDictionary(Record dict)
    {
        var reader = new RecordReader(dict);
        Id = reader.Int("id", Id);
        OwnType = (DurableOwnType)reader.Int("ot", (int)OwnType);
        IsNew = reader.Has("n");
    }
}
