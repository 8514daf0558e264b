/*
 * Draws an image, or a tinted rectangle where there is none, in the way Mode asks for. Areas have
 * their origin at the lower left, and parts of the image are fractions from 0 to 1. Paint sends
 * the straight fills and the stretched image through PaintPart, builds the clock and the disc from
 * triangles, and works out an area from the proportions for the fitted and covering modes. Light
 * from the material comes last, so that it lies over the image.
 */
using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Shows an image in its element; without one a plain rectangle.</summary>
public sealed class Picture : Visual, IMeasured
{
    /// <summary>
    /// Stays null until Material is first read. Paint and IsPlain look at the field, since asking
    /// the property would make a material and end IsPlain for good.
    /// </summary>
    Material? material;

    public Image? Image { get; set; }
    public PictureMode Mode { get; set; } = PictureMode.Stretched;

    /// <summary>Values for what is drawn over the image: "_ShineLocation" is where a band of light stands, from 0 (left) to 1.</summary>
    public Material Material => material ??= new Material();

    /// <summary>How much of a filled picture shows, from 0 to 1.</summary>
    public float Filled { get; set; } = 1;

    /// <summary>Whether it shows its image as it is, and nothing else.</summary>
    internal bool IsPlain => Mode == PictureMode.Stretched && Tint == Rgba.White && material is null;

    public float MinWidth => 0;
    public float PreferredWidth => Image?.Width ?? Owner.Element!.OwnSize.X;
    public float PreferredHeight(float width) => Image?.Height ?? Owner.Element!.OwnSize.Y;

    protected internal override void Paint(Painter painter, Area area)
    {
        switch (Mode)
        {
            case PictureMode.FilledFromLeft:
                PaintPart(painter, area, new Area(0, 0, Shown, 1));
                break;
            case PictureMode.FilledFromRight:
                PaintPart(painter, area, new Area(1 - Shown, 0, Shown, 1));
                break;
            case PictureMode.FilledFromBelow:
                PaintPart(painter, area, new Area(0, 0, 1, Shown));
                break;
            case PictureMode.FilledFromAbove:
                PaintPart(painter, area, new Area(0, 1 - Shown, 1, Shown));
                break;
            case PictureMode.FilledClockwise:
                PaintSector(painter, area);
                break;
            case PictureMode.Disc:
                PaintDisc(painter, area);
                break;
            // Without an image the guarded modes fall through to the default, which fills the
            // whole area with the tint.
            case PictureMode.Sliced when Image is not null:
                painter.Sliced(Image, area, Tint);
                break;
            case PictureMode.Fitted when Image is not null:
                painter.Picture(Image, Inside(area, Image.Width / Image.Height), Tint);
                break;
            case PictureMode.Covering when Image is not null:
                painter.Picture(Image, Cut(area, Image.Width / Image.Height), area, Tint);
                break;
            default:
                PaintPart(painter, area, new Area(0, 0, 1, 1));
                break;
        }
        if (material is not null && material.Values.TryGetValue("_ShineLocation", out var shine))
            ShineBand.Paint(painter, Image, area, shine.X, Tint.A);
    }

    float Shown => Math.Clamp(Filled, 0, 1);

    void PaintPart(Painter painter, Area area, Area part)
    {
        // The same fractions cut image and area, so a part is not squeezed: a quarter filled from
        // the right starts at 0.75 in both.
        var shown = new Area(area.X + (part.X * area.Width), area.Y + (part.Y * area.Height), part.Width * area.Width, part.Height * area.Height);
        if (Image is null)
            painter.Fill(shown, Tint);
        else
            painter.Picture(Image, part, shown, Tint);
    }

    /// <summary>Draws triangles from the middle to the edge, one up to each corner that the hand has passed.</summary>
    void PaintSector(Painter painter, Area area)
    {
        // The top, the four corners and the top again, in parts of a turn. With Shown at 0.25 the
        // triangles run from 0 to 1/8 and from 1/8 to 0.25; then the loop ends with six corners
        // used.
        Span<float> stops = [0, 1 / 8f, 3 / 8f, 5 / 8f, 7 / 8f, 1];
        Span<Vector2> corners = stackalloc Vector2[3 * (stops.Length - 1)];
        var used = 0;
        for (var i = 0; i + 1 < stops.Length && stops[i] < Shown; i++)
        {
            (corners[used], corners[used + 1], corners[used + 2]) =
                (area.Center, EdgeAt(stops[i], area), EdgeAt(Math.Min(stops[i + 1], Shown), area));
            used += 3;
        }
        painter.Triangles(Image, area, corners[..used], Tint);
    }

    /// <summary>
    /// Takes no notice of Filled. In an area that is not square the disc becomes an ellipse.
    /// </summary>
    void PaintDisc(Painter painter, Area area)
    {
        const int sides = 32;
        Span<Vector2> corners = stackalloc Vector2[3 * sides];
        for (var i = 0; i < sides; i++)
            (corners[3 * i], corners[(3 * i) + 1], corners[(3 * i) + 2]) = (area.Center, Rim(i), Rim(i + 1));
        painter.Triangles(Image, area, corners, Tint);

        Vector2 Rim(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return area.Center + (new Vector2(sin, cos) * area.Size / 2);
        }
    }

    /// <summary>Where the hand of a clock meets the edge of the area; in a quarter of a turn it passes a corner half way.</summary>
    static Vector2 EdgeAt(float turn, Area area)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        // Dividing by the larger part pushes the circle out to a square: at 1/8 of a turn both
        // parts become 1, which is the upper right corner whatever the proportions.
        return area.Center + (new Vector2(sin, cos) / Math.Max(MathF.Abs(sin), MathF.Abs(cos)) * area.Size / 2);
    }

    static Area Inside(Area area, float aspect)
    {
        // The tighter side decides: aspect 2 in an area of 100 by 100 gives 100 by 50, with 25
        // free above and below.
        var width = Math.Min(area.Width, area.Height * aspect);
        var height = width / aspect;
        return new Area(area.X + ((area.Width - width) / 2), area.Y + ((area.Height - height) / 2), width, height);
    }

    static Area Cut(Area area, float aspect)
    {
        // The lower bound avoids a division by zero height. An area of 200 by 100 gives 2; with
        // aspect 1 the image then shows from 0.25 to 0.75 of its height.
        var shown = area.Width / Math.Max(1e-3f, area.Height);
        return shown > aspect
            ? new Area(0, (1 - (aspect / shown)) / 2, 1, aspect / shown)
            : new Area((1 - (shown / aspect)) / 2, 0, shown / aspect, 1);
    }
}
