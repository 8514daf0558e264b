namespace Quarvel.Corvane;

/// <summary>An effect on a player's plate or around his portrait, in its catalogue.</summary>
public sealed class PlayerPlateEffectResourceData(AdornmentDesign design) : IEventReward
{
    public int Id => design.Id;

    /// <summary>Makes the effect, which fills the part below which it is put.</summary>
    public ObjectTemplate TemplateEffect { get; } = PlateEffects.Find(design.Drawing ?? "", design.Kind == AdornmentDesign.PortraitEffect);
    public bool IsHitPoint => false;
    public bool IsPlayerPlateEffect => true;
    public int CategoryId => design.Kind == AdornmentDesign.PortraitEffect ? PlateEffectData.PortraitCategory : PlateEffectData.NamePlateCategory;
    public string Type => CategoryId == PlateEffectData.PortraitCategory ? "PlateFXPortrait" : "PlateFXPlate";
    public string Title => DecorationData.NameOf(design);
    public int Cost => EventRewardCost.GetEventRewardCost((EventRewardCostTier)(design.Tier - 1));
    public bool IsAlreadyPurchased => Profile.Instance.PlateEffects.Has(Id);

    public void Claim() => Profile.Instance.PlateEffects.Add(new PlateEffectData(Id, CategoryId));
}
