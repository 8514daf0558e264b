/*
 * Draws the signs with Skia as vector pictures on a square field whose middle is 64, 64. Each
 * property passes its own name and a drawing routine to Get, which asks the asset store for the
 * picture under that name. Lines go through Stroke and solid shapes through Fill, both fed with
 * SVG path data, while circles are drawn directly. MarkerTemplates puts the pictures into sprites
 * and tints the white ones there; Loot brings its own colours.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>The signs that shots leave on the board. White ones are tinted where they show.</summary>
static class MarkerImages
{
    /// <summary>
    /// The coordinates below are written for this side. A change here does not move them, so the
    /// signs would leave the middle.
    /// </summary>
    const float Side = 128;

    /// <summary>
    /// Both strokes run from 42 to 86, which is 22 to either side of the middle. The round ends add
    /// half the width, so the cross covers 37 to 91.
    /// </summary>
    public static Image Cross => Get(nameof(Cross), static canvas => Stroke(canvas, "M42 42L86 86M86 42L42 86", 10));
    /// <summary>
    /// Ten corners, tips and notches by turns; Z closes the last edge.
    /// </summary>
    public static Image Star => Get(nameof(Star), static canvas => Fill(canvas, "M64 30L73 54L99 55L78 71L86 96L64 81L42 96L50 71L29 55L55 54Z"));
    /// <summary>
    /// The pen lies half inside and half outside the radius: 27 with width 9 covers 22.5 to 31.5,
    /// which leaves water between the ring and the dot of radius 6.
    /// </summary>
    public static Image Ring => Get(nameof(Ring), static canvas => { canvas.DrawCircle(64, 64, 27, Pen(9)); canvas.DrawCircle(64, 64, 6, Brush()); });
    public static Image Diamond => Get(
        nameof(Diamond), static canvas => { Stroke(canvas, "M64 32L96 64L64 96L32 64Z", 9); Fill(canvas, "M64 52L76 64L64 76L52 64Z"); });
    /// <summary>
    /// The eye of the anchor reaches down to 36 + 8 + 3.5 = 47.5. The shank starts at 45, so the
    /// two join without a gap.
    /// </summary>
    public static Image Anchor => Get(
        nameof(Anchor),
        static canvas => { canvas.DrawCircle(64, 36, 8, Pen(7)); Stroke(canvas, "M64 45V97M46 56H82M33 73Q38 96 64 97Q90 96 95 73", 8); });
    public static Image Bolt => Get(nameof(Bolt), static canvas => Fill(canvas, "M72 26L38 70H60L52 102L92 54H69Z"));

    /// <summary>A quiet ring with a dot: nothing but water.</summary>
    public static Image Miss =>
        Get(nameof(Miss), static canvas => { canvas.DrawCircle(64, 64, 30, Pen(5)); canvas.DrawCircle(64, 64, 13, Brush()); });

    /// <summary>Four corners around a chosen cell.</summary>
    public static Image Target => Get(nameof(Target), static canvas =>
    {
        // Each M lifts the pen, so one path holds four separate corners. Their legs are 26 long,
        // from 14 to 40 and from 88 to 114, and 48 stay open between them.
        Stroke(canvas, "M14 40V14H40M88 14H114V40M114 88V114H88M40 114H14V88", 9);
        canvas.DrawCircle(64, 64, 8, Brush());
    });

    /// <summary>The corners alone: they leave free what stands in the cell.</summary>
    public static Image Corners => Get(nameof(Corners), static canvas =>
        Stroke(canvas, "M8 34V8H34M94 8H120V34M120 94V120H94M34 120H8V94", 7));

    /// <summary>Where a shot would go.</summary>
    public static Image Aim => Get(nameof(Aim), static canvas =>
    {
        // The ring crosses the four lines at 34 and 94. The lines stop at 48 and 80, so the middle
        // stays free.
        canvas.DrawCircle(64, 64, 30, Pen(6));
        Stroke(canvas, "M64 14V48M64 80V114M14 64H48M80 64H114", 6);
    });

    /// <summary>A cell that takes no more shots.</summary>
    public static Image Spent => Get(nameof(Spent), static canvas =>
    {
        canvas.DrawCircle(64, 64, 44, Pen(7));
        // Its ends lie 31 across and 31 down from the middle, about 43.8 away, so the bar ends on
        // the ring of radius 44.
        Stroke(canvas, "M33 95L95 33", 7);
    });

    /// <summary>A gold crate from above.</summary>
    public static Image Loot => Get(nameof(Loot), static canvas =>
    {
        using var ground = new SKPaint { IsAntialias = true };
        // Runs from the light upper left to the dark lower right. Clamp carries the end colours on
        // to the crate's edges at 30 and 98, just outside the two points.
        ground.Shader = SKShader.CreateLinearGradient(
            new SKPoint(32, 32), new SKPoint(96, 96), [new SKColor(0xFF, 0xE2, 0x7A), new SKColor(0xB8, 0x86, 0x1F)], SKShaderTileMode.Clamp);
        canvas.DrawRoundRect(30, 30, 68, 68, 8, 8, ground);
        using var seam = new SKPaint { IsAntialias = true, Color = new SKColor(0x5A, 0x3C, 0x0C), Style = SKPaintStyle.Stroke, StrokeWidth = 5 };
        // The frame spans 36 to 92, the same range as the crossed seams below, so these end on it.
        canvas.DrawRoundRect(36, 36, 56, 56, 4, 4, seam);
        canvas.DrawPath(SKPath.ParseSvgPathData("M36 64H92M64 36V92"), seam);
        // The same paint now fills, for the knob in the middle. Outlines have to be drawn before
        // this line.
        seam.Style = SKPaintStyle.Fill;
        canvas.DrawCircle(64, 64, 10, seam);
    });

    /// <summary>A soft light under a sign.</summary>
    public static Image Glow => Get(nameof(Glow), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        // Opacity falls from 255 in the middle to 150 at about 22, 40 at about 43 and 0 at 62.
        // That is 2 short of the edge, so the square of the picture does not show.
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(64, 64), 62,
            [SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(40), SKColors.White.WithAlpha(0)],
            [0, 0.35f, 0.7f, 1], SKShaderTileMode.Clamp);
        // Fills the whole canvas. Beyond the radius Clamp repeats the last colour, which is fully
        // transparent.
        canvas.DrawPaint(paint);
    });

    /// <summary>
    /// The store tells pictures apart by this key, so names must differ; nameof of the property
    /// sees to that.
    /// </summary>
    static Image Get(string name, Action<SKCanvas> draw) => Host.Current.Assets.GetOrMake<Image>($"Markers/{name}", () => new DrawnImage(Side, Side, draw));

    static SKPaint Brush() => new() { IsAntialias = true, Color = SKColors.White };

    /// <summary>
    /// Round caps reach half the width past both ends of a line, which the coordinates of the signs
    /// count on.
    /// </summary>
    static SKPaint Pen(float width) => new()
    {
        IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    static void Stroke(SKCanvas canvas, string path, float width)
    {
        using var pen = Pen(width);
        canvas.DrawPath(SKPath.ParseSvgPathData(path), pen);
    }

    static void Fill(SKCanvas canvas, string path)
    {
        using var brush = Brush();
        canvas.DrawPath(SKPath.ParseSvgPathData(path), brush);
    }
}
