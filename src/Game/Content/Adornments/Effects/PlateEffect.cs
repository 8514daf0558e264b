using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>
/// Slow light on a plate. It fades before the name and before the face, and costs the menu none of its rest: nobody misses a frame of it.
/// </summary>
abstract class PlateEffect : Visual
{
    /// <summary>A portrait's effect has a field of twice the portrait's size, whose middle stays free.</summary>
    public required bool IsAroundPortrait { get; init; }

    protected static double Now => Host.Current.Clock.Time.TotalSeconds;

    protected static Image Dot => Host.Current.Assets.GetOrMake<Image>("PlateEffects/Dot", static () => new DrawnImage(32, 32, static canvas =>
        canvas.Disc(16, 16, 16, Radial(16, [SKColors.White, SKColors.White.WithAlpha(0x90), SKColors.White.WithAlpha(0)], [0.2f, 0.45f, 1]))));

    protected static Image Ring => Host.Current.Assets.GetOrMake<Image>("PlateEffects/Ring", static () => new DrawnImage(96, 96, static canvas =>
        canvas.Disc(48, 48, 48, Radial(48,
            [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(0x50), SKColors.White, SKColors.White.WithAlpha(0)], [0.55f, 0.88f, 0.96f, 1]))));

    /// <summary>A number from 0 to 1 that belongs to one of several things.</summary>
    protected static float Lot(int thing, int question)
    {
        var sine = MathF.Sin((thing * 12.9898f) + (question * 78.233f)) * 43758.547f;
        return sine - MathF.Floor(sine);
    }

    protected sealed override void Paint(Painter painter, Area area)
    {
        (painter.Adds, painter.IsAmbient) = (true, true);
        Shine(painter, area);
        (painter.Adds, painter.IsAmbient) = (false, false);
    }

    protected abstract void Shine(Painter painter, Area area);

    /// <summary>Draws a soft picture around a place, cut where the area ends.</summary>
    protected void Draw(Painter painter, Area area, Image image, Vector2 at, Vector2 size, Rgba color)
    {
        var whole = new Area(at.X - (size.X / 2), at.Y - (size.Y / 2), size.X, size.Y);
        var shown = IsAroundPortrait ? whole : whole.Intersect(area);
        if (shown is { Width: > 0, Height: > 0 })
        {
            painter.Picture(
                image, new Area((shown.X - whole.X) / size.X, (shown.Y - whole.Y) / size.Y, shown.Width / size.X, shown.Height / size.Y),
                shown, color);
        }
    }

    /// <summary>How visible something is at a place: not before the name, and not before the face.</summary>
    protected float Openness(Area area, Vector2 at)
    {
        if (!IsAroundPortrait)
            return Math.Clamp((((at.X - area.X) / area.Width) - 0.45f) * 4, 0, 1);
        var away = Vector2.Abs(at - area.Center) / area.Size;
        return Math.Clamp((Math.Max(away.X, away.Y) - 0.24f) * 16, 0, 1);
    }

    static SKPaint Radial(float radius, SKColor[] colors, float[] stops) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateRadialGradient(new SKPoint(radius, radius), radius, colors, stops, SKShaderTileMode.Clamp),
    };
}
