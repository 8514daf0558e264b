/*
 * Ties each catalogue and each built-in picture to the name under which it is later asked for. A
 * catalogue goes by the name of its index type, and a picture by DecorationData.KeyOf, which
 * LoadMainSprite uses as well, so both sides must keep forming the same key. What is handed over
 * are functions: Make fills a catalogue, and Draw picks the painter for a design by its kind.
 * ForceLoad passes the wish for a fresh load on to the four catalogues.
 */
namespace Quarvel.Corvane;

/// <summary>Registers the catalogues of adornments, and the pictures of those that the program brings along.</summary>
static class AdornmentContent
{
    public static void Register(Assets assets)
    {
        assets.Register<object>(nameof(EmblemIndex), EmblemIndex.Make);
        assets.Register<object>(nameof(FrameIndex), FrameIndex.Make);
        assets.Register<object>(nameof(OuterFrameIndex), OuterFrameIndex.Make);
        assets.Register<object>(nameof(NamePlateIndex), NamePlateIndex.Make);
        foreach (var design in AdornmentList.BuiltIn.Adornments)
            assets.Register<Image>(DecorationData.KeyOf(design), () => Draw(design));
    }

    public static void ForceLoad()
    {
        NamePlateIndex.ForceLoad();
        FrameIndex.ForceLoad();
        OuterFrameIndex.ForceLoad();
        EmblemIndex.ForceLoad();
    }

    static DrawnImage Draw(AdornmentDesign design)
    {
        var drawing = design.Drawing ?? "";
        // A kind without a painter throws when its function is run, not while Register goes
        // through the list. A new kind therefore needs an arm here.
        return design.Kind switch
        {
            AdornmentDesign.Emblem => new(EmblemPainter.Field, EmblemPainter.Field, canvas => EmblemPainter.Paint(canvas, drawing)),
            // A list of players must not wait for what each of them wears.
            AdornmentDesign.Frame =>
                new(FramePainter.Field, FramePainter.Field, canvas => FramePainter.Paint(canvas, drawing)) { IsSlow = true },
            AdornmentDesign.OuterFrame =>
                new(FramePainter.Field, FramePainter.Field, canvas => WingsPainter.Paint(canvas, drawing)) { IsSlow = true },
            AdornmentDesign.NamePlate =>
                new(NamePlatePainter.Width, NamePlatePainter.Height, canvas => NamePlatePainter.Paint(canvas, drawing)),
            _ => throw new FormatException($"There is no adornment \"{design.Kind}\"."),
        };
    }
}
