/*
 * Makes Skia paints and draws with them in single calls, so that a painter can chain, say, a slope
 * and AsLine and hand the result straight to Draw. The calls that draw with a given brush dispose
 * it afterwards, so each needs a brush of its own; one that is kept for several strokes must go to
 * the canvas's own methods instead. Shapes that are handed in stay with the caller.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>What all adornments are painted with.</summary>
static class Brushes
{
    public static SKColor Color(uint rgb, byte alpha = 0xFF) => Sitter.Color(rgb).WithAlpha(alpha);

    public static SKPaint Plain(SKColor color) => new() { IsAntialias = true, Color = color };
    public static SKPaint Plain(uint rgb, byte alpha = 0xFF) => Plain(Color(rgb, alpha));

    public static SKPaint Line(uint rgb, float width, byte alpha = 0xFF) => Plain(rgb, alpha).AsLine(width);

    /// <summary>From above to below.</summary>
    public static SKPaint Slope(float top, float bottom, params SKColor[] colors) => new()
    {
        IsAntialias = true, IsDither = true,
        Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), colors, SKShaderTileMode.Clamp),
    };

    /// <summary>
    /// Changes the brush it gets and returns the same one, so there is still only one to dispose.
    /// Round caps make an open line longer by half its width at each end.
    /// </summary>
    public static SKPaint AsLine(this SKPaint brush, float width)
    {
        (brush.Style, brush.StrokeWidth, brush.StrokeCap, brush.StrokeJoin) = (SKPaintStyle.Stroke, width, SKStrokeCap.Round, SKStrokeJoin.Round);
        return brush;
    }

    public static void Draw(this SKCanvas canvas, string path, SKPaint brush)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.DrawPath(shape, brush);
        brush.Dispose();
    }

    public static void Draw(this SKCanvas canvas, SKPath shape, SKPaint brush)
    {
        canvas.DrawPath(shape, brush);
        brush.Dispose();
    }

    public static void Disc(this SKCanvas canvas, float x, float y, float radius, SKPaint brush)
    {
        canvas.DrawCircle(x, y, radius, brush);
        brush.Dispose();
    }

    public static void Box(this SKCanvas canvas, float left, float top, float right, float bottom, float radius, SKPaint brush)
    {
        canvas.DrawRoundRect(new SKRect(left, top, right, bottom), radius, radius, brush);
        brush.Dispose();
    }

    /// <summary>Paints in the place and direction of something that stands elsewhere.</summary>
    public static void At(this SKCanvas canvas, float x, float y, float degrees, Action paint)
    {
        // Moved before it is turned, so x and y count in the outer directions and paint finds its
        // own origin at that place.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        paint();
        canvas.Restore();
    }

    /// <summary>What lies below a shape is a little darker.</summary>
    public static void Shadow(this SKCanvas canvas, SKPath shape, float blur, byte strength, float down)
    {
        using var dark = Plain(SKColors.Black.WithAlpha(strength));
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        dark.MaskFilter = soft;
        // The canvas is moved and not the shape, so the caller can go on using its path where it
        // was.
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(shape, dark);
        canvas.Restore();
    }
}
