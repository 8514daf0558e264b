namespace Brinewake.Wire;

/// <summary>
/// One thing to adorn a player's plate with. The program draws it as the few words of its drawing say; one that came later has a picture's
/// file name instead.
/// </summary>
public sealed record AdornmentDesign(
    string Kind, int Id, string Name, int Tier = 1, bool IsForSale = true, string? Drawing = null, bool IsRound = false, string? Picture = null)
{
    public const string Emblem = nameof(Emblem);
    public const string Frame = nameof(Frame);
    public const string OuterFrame = nameof(OuterFrame);
    public const string NamePlate = "Nameplate";
}
