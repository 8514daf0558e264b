namespace Quarvel.Corvane.Interface;

/// <summary>A picture whose light adds to what lies behind it: laid over blue, gold would turn khaki.</summary>
sealed class Shine : Visual
{
    public required Image Image { get; init; }

    protected override void Paint(Painter painter, Area area)
    {
        painter.Adds = true;
        painter.Picture(Image, area, Tint);
        painter.Adds = false;
    }
}
