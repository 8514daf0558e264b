namespace Quarvel.Corvane;

/// <summary>A flag painted on deck for aircraft to see: bands across or along the ship, and a disc on them.</summary>
public sealed record FlagDesign(FlagPattern Pattern, Rgba First, Rgba Second, Rgba Third, Rgba? Disc = null)
{
    public static readonly FlagDesign None = new(FlagPattern.None, default, default, default);
}
