/*
 * Draws one icon for a state of honor and registers it under a fixed texture key. Register walks
 * through the values of HonorState and hands the assets a factory for each, and that factory calls
 * Paint with the state it was made for. Paint reads the state as a signed number: the sign of the
 * number picks the mark on the shield, and its size decides between an outlined and a filled
 * shield. The numeric values of the enum therefore matter as much as its names, and KeyOf must be
 * used for lookups so that they match what was registered.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Registers the sign of each state of honor: a white shield, which takes the colour of whoever shows it.</summary>
static class HonorContent
{
    /// <summary>
    /// Side of the square that the path data below and in Paint is written for; changing it alone
    /// would resize the canvas but not the drawing.
    /// </summary>
    const float Field = 24;
    /// <summary>
    /// Spans 3.5 to 20.5 across and 2 to 22 down. A stroke of 1.8 adds 0.9 on each side, which
    /// gives 2.6 to 21.4 and 1.1 to 22.9, so the outline still fits the field of 24.
    /// </summary>
    const string Shield = "M12 2L20.5 5V11.5Q20.5 18.5 12 22Q3.5 18.5 3.5 11.5V5Z";

    /// <summary>
    /// The names are spelled out instead of taken from the enum, so renaming a member leaves the
    /// keys as they are. Undefined has no arm of its own and falls to the last one, as would a
    /// value added later, which would then share its key.
    /// </summary>
    public static string KeyOf(HonorState state) => "Textures/Honor/Opponent_" + state switch
    {
        HonorState.MostHonorable => "Super_Honorable_Icon",
        HonorState.Honorable => "Honorable_Icon",
        HonorState.Dishonorable => "Dishonorable_Icon",
        HonorState.MostDishonorable => "Super_Dishonorable_Icon",
        _ => "Collecting_Data_Icon",
    };

    public static void Register(Assets assets)
    {
        // The loop variable is new in each round, so each lambda keeps its own state even when it
        // runs after the loop has ended.
        foreach (var state in Enum.GetValues<HonorState>())
            assets.Register<Image>(KeyOf(state), () => new DrawnImage(Field, Field, canvas => Paint(canvas, state)));
    }

    /// <summary>Who has earned his state fully has a filled shield, in which the sign is cut out.</summary>
    static void Paint(SKCanvas canvas, HonorState state)
    {
        // Tests the number behind the enum: 2 and -2 count as full, while 1, 0 and -1 give an
        // outlined shield. Renumbering HonorState would change the pictures without an error.
        var isFull = Math.Abs((int)state) == 2;
        using var shield = SKPath.ParseSvgPathData(Shield);
        // Undefined gets an hourglass, values above it a tick and values below it a cross. The
        // last arm means "below" only because the two before it have taken zero and up, if
        // Undefined is the zero of the scale. These are open lines meant to be stroked, not
        // filled.
        using var sign = SKPath.ParseSvgPathData(state switch
        {
            HonorState.Undefined => "M8.8 7H15.2M8.8 16.5H15.2M9.5 7Q9.5 10 12 11.7Q14.5 10 14.5 7M9.5 16.5Q9.5 13.5 12 11.7Q14.5 13.5 14.5 16.5",
            > HonorState.Undefined => "M7.8 11.8L11 15L16.3 8.6",
            _ => "M8.6 8.2L15.4 15M15.4 8.2L8.6 15",
        });
        using var brush = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, StrokeWidth = 1.8f, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        // The full shield is stroked as well as filled, so it reaches as far out as the outlined
        // one; a fill alone would look 0.9 smaller on each side.
        brush.Style = isFull ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke;
        // The shield is drawn into a layer of its own because the sign may erase pixels. Without
        // the layer, the erasing would also cut through whatever the canvas already held.
        canvas.SaveLayer();
        canvas.DrawPath(shield, brush);
        // Must be set back after the shield, or a full state would fill the areas between the
        // lines of the sign.
        brush.Style = SKPaintStyle.Stroke;
        // DstOut removes what is already in the layer wherever the sign is opaque, so white on
        // white becomes a hole. The brush is widened from 1.8 to 2.6 so that the gap stays
        // readable in the solid shield. In an outlined shield the sign is simply drawn in white.
        if (isFull)
            (brush.BlendMode, brush.StrokeWidth) = (SKBlendMode.DstOut, 2.6f);
        canvas.DrawPath(sign, brush);
        // Ends the layer and lays the finished picture, holes included, onto the canvas; it has to
        // pair with SaveLayer.
        canvas.Restore();
    }
}
