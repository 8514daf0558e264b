namespace Quarvel.Corvane;

/// <summary>Three shots a turn.</summary>
public sealed class RSThreeShot : RSTwoShot
{
    protected override int MaxShots => 3;
}
