namespace Quarvel.Corvane.Interface;

/// <summary>A picture whose light adds to what lies behind it: laid over blue, gold would turn khaki.</summary>
sealed class Shine : Visual
{
    /// <summary>For what has been won.</summary>
    public static readonly Rgba Warm = Rgba.Parse("#FFBE55");

    /// <summary>Around a word that tells of something won.</summary>
    public static readonly Rgba Triumph = Rgba.Parse("#F0A01A");

    public required Image Image { get; init; }

    /// <summary>Beams that run out from behind a part, however its neighbours stand.</summary>
    public static Shine Behind(SceneObject part, float size)
    {
        var light = Kit.Box(part, "Light");
        light.GetOrAdd<LayoutItem>().IsIgnored = true;
        light.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(size));
        light.SiblingIndex = 0;
        return light.Add(new Shine { Image = ShineImages.Beams, Tint = Warm.WithAlpha(0.8f) });
    }

    protected override void Paint(Painter painter, Area area)
    {
        painter.Adds = true;
        painter.Picture(Image, area, Tint);
        painter.Adds = false;
    }
}
