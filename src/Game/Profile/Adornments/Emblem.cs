namespace Quarvel.Corvane;

/// <summary>The emblem beside a player's name.</summary>
public sealed class Emblem : DecorationBase<Emblem>
{
    /// <summary>That of the game's makers.</summary>
    public const int MakersId = 16100;

    public Emblem(int id = 0, DurableOwnType ownType = DurableOwnType.PurchasedWithGold, bool isNew = false) : base(id, ownType, isNew) { }

    /// <summary>Older records name the emblem as "t".</summary>
    public Emblem(Record dict) : base(dict) => Id = new RecordReader(dict).Int("t", Id);

    /// <summary>Raised for an emblem that the player did not have and has not paid for.</summary>
    public static event Action<Emblem>? OnEmblemAwarded;

    /// <summary>All of the catalogue: none, then those that the player owns, then the others.</summary>
    public static List<DecorationData> AvailableEmblems =>
    [
        DecorationData.CreateNoneDecorationData(),
        .. EmblemIndex.Instance.All.OrderBy(static data => Profile.Instance.Emblems.Has(data.Id) ? 0 : 1).ThenBy(static data => data.Id),
    ];

    /// <summary>Those that the player can still buy.</summary>
    public static IEnumerable<Emblem> AllForSale => AvailableEmblems
        .Where(static data => data.IsPurchasable && !Profile.Instance.Emblems.Has(data.Id)).Select(static data => new Emblem(data.Id));

    public override bool IsOwned => base.IsOwned || (Id == MakersId && Profile.IsDeveloper);
    public override string Type => AdornmentDesign.Emblem;
    public override DecorationData? Data => EmblemIndex.Instance.Find(Id);
    protected override OwnedThings<int, Emblem> Owned => Profile.Instance.Emblems;

    /// <summary>Whether the player may see it: it is his, or he can buy it.</summary>
    public static bool IsVisibleInList(DecorationData data) => Profile.Instance.Emblems.Has(data.Id) || data.IsPurchasable;

    public override void Award()
    {
        (OwnType, IsNew) = (DurableOwnType.Earned, true);
        Add();
    }

    public override Record ToDictionary()
    {
        var record = base.ToDictionary();
        record["t"] = (long)Id;
        return record;
    }

    protected override void Wear() => Profile.SetActiveEmblem(this);
    protected override void RaiseAwarded() => OnEmblemAwarded?.Invoke(this);

    protected override bool Add()
    {
        if (!base.Add())
            return false;
        if (OwnType is not (DurableOwnType.PurchasedWithUniBlueprints or DurableOwnType.PurchasedWithGold))
            RaiseAwarded();
        return true;
    }
}
