using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Draws the canvases. A device implements the abstract operations; everything else is built on them.
/// Places are units of the element's own rectangle, y upwards.
/// </summary>
public abstract class Painter
{
    /// <summary>From the element's units to pixels of the screen, origin at the lower left.</summary>
    public Matrix3x2 Transform { get; set; } = Matrix3x2.Identity;

    /// <summary>The opacity of the groups around the element.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether what is drawn adds its light to what lies behind instead of covering it.</summary>
    public bool Adds { get; set; }

    /// <summary>Whether what is drawn may move a little less smoothly, so that it does not keep the program from resting.</summary>
    public bool IsAmbient { get; set; }

    /// <summary>Pixels for a unit, for pictures that are drawn at the size at which they show.</summary>
    public float PixelsPerUnit => MathF.Sqrt(MathF.Abs(Transform.GetDeterminant()));

    /// <summary>How many times as large as its own size the picture shows that is being drawn; a device draws scalable ones for that.</summary>
    protected float Enlargement { get; private set; } = 1;

    /// <summary>Draws a part of a picture (from 0 to 1, origin at the lower left) into an area; without a picture a plain area.</summary>
    public abstract void Quad(Image? image, Area part, Area area, Rgba tint);

    /// <summary>
    /// Draws triangles, three corners each, and into them the picture that fills an area; without a picture they are plain.
    /// </summary>
    public abstract void Triangles(Image? image, Area area, ReadOnlySpan<Vector2> corners, Rgba tint);

    /// <summary>Shows only what lies inside an area until <see cref="PopMask"/>; masks cut each other.</summary>
    public abstract void PushMask(Area area);
    public abstract void PopMask();

    public void Triangles(ReadOnlySpan<Vector2> corners, Rgba tint) => Triangles(null, default, corners, tint);
    public void Fill(Area area, Rgba color) => Quad(null, default, area, color);
    public void Picture(Image image, Area area, Rgba tint) => Picture(image, new Area(0, 0, 1, 1), area, tint);

    /// <summary>Draws a part of a picture as sharp as its size on the screen allows.</summary>
    public void Picture(Image image, Area part, Area area, Rgba tint)
    {
        if (part is not { Width: > 0, Height: > 0 })
            return;
        Enlargement = Math.Max(area.Width / (part.Width * image.Width), area.Height / (part.Height * image.Height));
        Quad(image, part, area, tint);
        Enlargement = 1;
    }

    /// <summary>Draws a picture that was made at this scale pixel by pixel, so that its edges stay sharp.</summary>
    public void Crisp(Image image, Area area, Rgba tint)
    {
        if (Transform.M12 == 0 && Transform.M21 == 0 && Transform.M11 > 0)
        {
            var corner = Vector2.Transform(area.Min, Transform);
            var shift = (new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y)) - corner) / Transform.M11;
            var size = new Vector2(MathF.Ceiling(area.Width * Transform.M11), MathF.Ceiling(area.Height * Transform.M22)) / Transform.M11;
            area = new Area(area.X + shift.X, area.Y + shift.Y, size.X, size.Y);
        }
        Quad(image, new Area(0, 0, 1, 1), area, tint);
    }

    /// <summary>Draws a picture whose borders keep their size while its middle stretches.</summary>
    public void Sliced(Image image, Area area, Rgba tint)
    {
        var border = image.Borders;
        Span<float> x = [area.X, area.X + border.X, area.Right - border.Z, area.Right];
        Span<float> y = [area.Y, area.Y + border.Y, area.Top - border.W, area.Top];
        Span<float> u = [0, border.X / image.Width, 1 - (border.Z / image.Width), 1];
        Span<float> v = [0, border.Y / image.Height, 1 - (border.W / image.Height), 1];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var target = new Area(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                if (target is { Width: > 0, Height: > 0 } && !(image.IsHollow && row == 1 && column == 1))
                    Quad(image, new Area(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]), target, tint);
            }
        }
    }

    public void Line(Vector2 from, Vector2 to, float width, Rgba color)
    {
        var way = to - from;
        if (way == Vector2.Zero)
            return;
        var side = Vector2.Normalize(new Vector2(-way.Y, way.X)) * (width / 2);
        Triangles([from - side, from + side, to + side, from - side, to + side, to - side], color);
    }
}
