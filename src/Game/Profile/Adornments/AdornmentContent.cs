using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Registers the catalogues of adornments, and the pictures of those that the program brings along.</summary>
static class AdornmentContent
{
    const float Field = 24;

    public static void Register(Assets assets)
    {
        assets.Register<object>(nameof(EmblemIndex), EmblemIndex.Make);
        assets.Register<object>(nameof(FrameIndex), FrameIndex.Make);
        assets.Register<object>(nameof(OuterFrameIndex), OuterFrameIndex.Make);
        assets.Register<object>(nameof(NamePlateIndex), NamePlateIndex.Make);
        foreach (var design in AdornmentList.BuiltIn.Adornments)
            assets.Register<Image>(DecorationData.KeyOf(design), () => new DrawnImage(Field, Field, canvas => Paint(canvas, design)));
    }

    public static void ForceLoad()
    {
        NamePlateIndex.ForceLoad();
        FrameIndex.ForceLoad();
        OuterFrameIndex.ForceLoad();
        EmblemIndex.ForceLoad();
    }

    /// <summary>An emblem is light on a disc of its colour, a plate is filled, and frames leave their middle free.</summary>
    static void Paint(SKCanvas canvas, AdornmentDesign design)
    {
        var color = SKColor.Parse(design.Color);
        using var path = SKPath.ParseSvgPathData(design.Drawing);
        using var brush = new SKPaint { IsAntialias = true, Color = color, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        if (design.Kind == AdornmentDesign.Emblem)
        {
            canvas.DrawCircle(Field / 2, Field / 2, Field / 2, brush);
            canvas.Translate(Field / 6, Field / 6);
            canvas.Scale(2f / 3);
            brush.Color = SKColors.White;
        }
        else if (design.Kind == AdornmentDesign.NamePlate)
        {
            canvas.DrawPath(path, brush);
            brush.Color = SKColors.White.WithAlpha(120);
        }
        (brush.Style, brush.StrokeWidth) = (SKPaintStyle.Stroke, design.Kind == AdornmentDesign.NamePlate ? 0.6f : 2);
        canvas.DrawPath(path, brush);
    }
}
