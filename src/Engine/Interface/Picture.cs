namespace Brinewake.Engine;

/// <summary>Shows an image in its element; without one a plain rectangle.</summary>
public sealed class Picture : Visual, IMeasured
{
    Material? material;

    public Image? Image { get; set; }
    public PictureMode Mode { get; set; } = PictureMode.Stretched;

    /// <summary>Values for what is drawn over the image: "_ShineLocation" is where a band of light stands, from 0 (left) to 1.</summary>
    public Material Material => material ??= new Material();

    /// <summary>How much of a filled picture shows, from 0 to 1.</summary>
    public float Filled { get; set; } = 1;

    public float MinWidth => 0;
    public float PreferredWidth => Image?.Width ?? Owner.Element!.Width;
    public float PreferredHeight(float width) => Image?.Height ?? Owner.Element!.Height;

    protected internal override void Paint(Painter painter, Area area)
    {
        switch (Mode)
        {
            case PictureMode.FilledFromLeft:
                painter.Quad(Image, new Area(0, 0, Filled, 1), area with { Width = area.Width * Filled }, Tint);
                break;
            case PictureMode.FilledFromBelow:
                painter.Quad(Image, new Area(0, 0, 1, Filled), area with { Height = area.Height * Filled }, Tint);
                break;
            case PictureMode.Sliced when Image is not null:
                painter.Sliced(Image, area, Tint);
                break;
            case PictureMode.Fitted when Image is not null:
                painter.Picture(Image, Inside(area, Image.Width / Image.Height), Tint);
                break;
            case PictureMode.Covering when Image is not null:
                painter.Quad(Image, Cut(area, Image.Width / Image.Height), area, Tint);
                break;
            default:
                painter.Quad(Image, new Area(0, 0, 1, 1), area, Tint);
                break;
        }
        if (material is not null && material.Values.TryGetValue("_ShineLocation", out var shine))
            ShineBand.Paint(painter, Image, area, shine.X, Tint.A);
    }

    static Area Inside(Area area, float aspect)
    {
        var width = Math.Min(area.Width, area.Height * aspect);
        var height = width / aspect;
        return new Area(area.X + ((area.Width - width) / 2), area.Y + ((area.Height - height) / 2), width, height);
    }

    static Area Cut(Area area, float aspect)
    {
        var shown = area.Width / Math.Max(1e-3f, area.Height);
        return shown > aspect
            ? new Area(0, (1 - (aspect / shown)) / 2, 1, aspect / shown)
            : new Area((1 - (shown / aspect)) / 2, 0, shown / aspect, 1);
    }
}
