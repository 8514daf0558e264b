/*
 * Binds the common code of adornments to name plates: what they are comes from NamePlateIndex, and
 * what the player has from Profile.Instance.NamePlates.
 */
namespace Quarvel.Corvane;

/// <summary>The ground on which a player's name stands.</summary>
public sealed class NamePlate : DecorationBase<NamePlate>
{
    public NamePlate(int id = 0, DurableOwnType ownType = DurableOwnType.PurchasedWithGold, bool isNew = false) : base(id, ownType, isNew) { }
    public NamePlate(Record dict) : base(dict) { }

    public static event Action<NamePlate>? OnNamePlateAwarded;

    public override string Type => AdornmentDesign.NamePlate;
    public override DecorationData? Data => NamePlateIndex.Instance.Find(Id);
    protected override OwnedThings<int, NamePlate> Owned => Profile.Instance.NamePlates;

    protected override void Wear() => Profile.SetActiveNameplate(this);
    /// <summary>
    /// The base calls this after Add, so a listener already finds the plate among the player's.
    /// </summary>
    protected override void RaiseAwarded() => OnNamePlateAwarded?.Invoke(this);
}
