namespace Quarvel.Corvane;

/// <summary>Five shots a turn.</summary>
public sealed class RSFiveShot : RSTwoShot
{
    protected override int MaxShots => 5;
}
