namespace Brinewake.Wire;

/// <summary>
/// One thing to adorn a player's plate with. Its drawing is a path on a field of 24 × 24; one that came later has a picture's file name
/// instead.
/// </summary>
public sealed record AdornmentDesign(
    string Kind, int Id, string Name, int Tier = 1, bool IsForSale = true, string Color = "#FFFFFF", string? Drawing = null, string? Picture = null)
{
    public const string Emblem = nameof(Emblem);
    public const string Frame = nameof(Frame);
    public const string OuterFrame = nameof(OuterFrame);
    public const string NamePlate = "Nameplate";
}
