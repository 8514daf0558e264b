namespace Quarvel.Corvane;

/// <summary>Four shots a turn.</summary>
public sealed class RSFourShot : RSTwoShot
{
    protected override int MaxShots => 4;
}
