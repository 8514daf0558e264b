namespace Brinewake.Wire;

/// <summary>
/// One thing to adorn a player's plate or his hits with. The program draws it as the few words of its drawing say; one that came later has
/// a picture's file name instead.
/// </summary>
/// <param name="Tier">The price's place in the list of its currency: event coins for marks and effects, else gold or blueprints.</param>
/// <param name="Suffix">Stands behind the name in every language, such as the "II" of a second one.</param>
/// <param name="Tint">Colours a pale picture, such as #F0A040, so that one file makes several adornments.</param>
public sealed record AdornmentDesign(
    string Kind, int Id, string Name, int Tier = 1, bool IsForSale = true, string? Drawing = null, bool IsRound = false, string? Picture = null,
    string? Suffix = null, string? Tint = null)
{
    public const string Emblem = nameof(Emblem);
    public const string Frame = nameof(Frame);
    public const string OuterFrame = nameof(OuterFrame);
    public const string NamePlate = "Nameplate";
    public const string HitMarker = nameof(HitMarker);

    /// <summary>Effects on the plate and around the portrait have their numbers together.</summary>
    public const string PlateEffect = nameof(PlateEffect);
    public const string PortraitEffect = nameof(PortraitEffect);

    /// <summary>As what it is bought with event coins; none for what has another price.</summary>
    public string? EventReward => Kind switch
    {
        HitMarker => HitMarker,
        PlateEffect or PortraitEffect => "PlayerPlateEffect",
        _ => null,
    };
}
