/*
 * Builds the sprites of hit, miss, loot and target markers under a holder object that the caller
 * supplies. Each maker asks Picture for its image, which is drawn by one of the Draw methods when
 * the asset store has none under that name and reused afterwards. Most drawings are white so that
 * a sprite's tint can colour them, while loot carries its gold in the picture itself.
 */
using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>How the markers look. Their pictures are drawn once and shared.</summary>
static class MarkerLook
{
    const int Side = 96;

    /// <summary>
    /// Both states are built at once and the inactive one starts hidden, so the caller can switch
    /// between them by their Active flags.
    /// </summary>
    public static (SceneObject Active, SceneObject Inactive) MakeHit(SceneObject holder, HitMarkerData data)
    {
        var active = new SceneObject("Active", holder);
        active.Add(new Sprite { Image = Picture("HitGlow", DrawGlow), Size = new Vector2(1.5f), Blend = Blend.Additive, Tint = CustomColorSettings.GetHitpointColor(data.ActiveColorId) });
        // The small depth offset keeps the cross out of the glow's plane.
        new SceneObject("Cross", active) { Pose = { Position = new Vector3(0, 0, -0.01f) } }.Add(new Sprite { Image = Picture("HitCross", DrawCross), Size = new Vector2(0.62f) });
        var inactive = new SceneObject("Inactive", holder) { Active = false };
        inactive.Add(new Sprite { Image = Picture("HitCross", DrawCross), Size = new Vector2(0.62f), Tint = CustomColorSettings.GetHitpointColor(data.InactiveColorId) });
        return (active, inactive);
    }

    public static Sprite MakeMiss(SceneObject holder) => holder.Add(new Sprite { Image = Picture("Miss", DrawMiss), Size = new Vector2(0.62f) });
    public static void MakeLoot(SceneObject holder) => holder.Add(new Sprite { Image = Picture("Loot", DrawLoot), Size = new Vector2(0.74f) });
    public static void MakeTarget(SceneObject holder) => holder.Add(new Sprite { Image = Picture("Target", DrawTarget), Size = new Vector2(0.86f), Tint = ColorPalette.SecondColor });

    /// <summary>
    /// OutBack carries the scale a little past 1 before it settles there.
    /// </summary>
    public static void Appear(SceneObject marker)
    {
        marker.Pose.Scale = new Vector3(0.2f);
        marker.ScaleTo(1, 0.35f).With(Ease.OutBack);
    }

    /// <summary>
    /// The name alone is the key: two drawings under one name would both show whichever was made
    /// first.
    /// </summary>
    static Image Picture(string name, Action<SKCanvas> draw) =>
        Host.Current.Assets.GetOrMake<Image>("Marker/" + name, () => new PixelImage(Bitmap.Draw(Side, Side, 1, draw)));

    static void DrawGlow(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // Opacity falls from 255 in the middle to 150 at 35 % of the radius and 0 at the rim, so
        // the glow has no hard edge.
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(Side / 2f, Side / 2f), Side / 2f, [new SKColor(255, 255, 255), new SKColor(255, 255, 255, 150), new SKColor(255, 255, 255, 0)], [0, 0.35f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(Side / 2f, Side / 2f, Side / 2f, paint);
    }

    static void DrawCross(SKCanvas canvas)
    {
        using var paint = Stroke(12);
        // Round caps add half the stroke width, so the ink runs from 12 to 84 of the 96 pixels.
        canvas.DrawLine(18, 18, Side - 18, Side - 18, paint);
        canvas.DrawLine(18, Side - 18, Side - 18, 18, paint);
    }

    static void DrawMiss(SKCanvas canvas)
    {
        using var ring = Stroke(4);
        // The 4 pixel stroke covers radii 36 to 40, which leaves a clear gap around the dot of
        // radius 17.
        canvas.DrawCircle(Side / 2f, Side / 2f, 38, ring);
        using var dot = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawCircle(Side / 2f, Side / 2f, 17, dot);
    }

    static void DrawLoot(SKCanvas canvas)
    {
        var gold = new SKColor(0xD4, 0xAF, 0x37);
        using var fill = new SKPaint { IsAntialias = true, Color = gold.WithAlpha(110) };
        using var line = Stroke(5);
        // Stroke hands out white, so the gold must be set before the first line is drawn.
        line.Color = gold;
        canvas.DrawRoundRect(8, 8, Side - 16, Side - 16, 10, 10, fill);
        canvas.DrawRoundRect(8, 8, Side - 16, Side - 16, 10, 10, line);
        canvas.DrawLine(Side / 2f, 24, Side / 2f, 62, line);
        canvas.DrawLine(24, 62, Side - 24, 62, line);
        canvas.DrawLine(24, 62, 34, 74, line);
        canvas.DrawLine(Side - 24, 62, Side - 34, 74, line);
        canvas.DrawLine(34, 74, Side - 34, 74, line);
    }

    static void DrawTarget(SKCanvas canvas)
    {
        using var line = Stroke(6);
        // The ring crosses each axis 22 pixels from the edge. The four lines run from 6 to 32, so
        // they cut through it and leave the middle open.
        canvas.DrawCircle(Side / 2f, Side / 2f, 26, line);
        canvas.DrawLine(Side / 2f, 6, Side / 2f, 32, line);
        canvas.DrawLine(Side / 2f, Side - 6, Side / 2f, Side - 32, line);
        canvas.DrawLine(6, Side / 2f, 32, Side / 2f, line);
        canvas.DrawLine(Side - 6, Side / 2f, Side - 32, Side / 2f, line);
    }

    static SKPaint Stroke(float width) =>
        new() { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };
}
