namespace Quarvel.Corvane.Interface;

/// <summary>Darkens the edges of the view, so that the middle stands out. It lies on a canvas below the screens.</summary>
public sealed class Vignette : Visual
{
    /// <summary>From 0, which shows nothing, to 1.</summary>
    public float Amount { get; set; }

    protected override void Paint(Painter painter, Area area)
    {
        if (Amount > 0)
            painter.Picture(Plates.Vignette, area, Tint.Faded(Amount));
    }
}
