namespace Quarvel.Corvane;

/// <summary>Six shots a turn.</summary>
public sealed class RSSixShot : RSTwoShot
{
    protected override int MaxShots => 6;
}
