namespace Quarvel.Corvane.Interface;

/// <summary>A sliced picture that may stand out of its element, so that shadows and glows need no elements of their own.</summary>
public sealed class Plate : Visual
{
    public Image? Image { get; set; }

    /// <summary>How far the picture reaches beyond the element.</summary>
    public float Reach { get; init; }

    protected override void Paint(Painter painter, Area area)
    {
        if (Image is not null)
            painter.Sliced(Image, area.Grown(Reach), Tint);
    }
}
