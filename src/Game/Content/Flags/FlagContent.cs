/*
 * Joins the country and region designs, cuts each line into a code and its steps, and registers an
 * image under the code's flag key that FlagPainter draws from those steps.
 */
namespace Quarvel.Corvane;

/// <summary>Registers each flag under its key.</summary>
static class FlagContent
{
    public static void Register(Assets assets)
    {
        // The newline in between keeps the last country and the first region apart, because a raw
        // string does not end with a line break of its own.
        foreach (var line in $"{CountryFlags.Designs}\n{RegionFlags.Designs}".Split('\n'))
        {
            // Only the first space divides: "AE h 00732f ffffff 000000; r ff0000 0 0 15 40" gives
            // "AE" and everything from "h" on. A line without a space makes the index -1, and the
            // range throws, which stops the registration of all lines after it.
            var (code, steps) = (line[..line.IndexOf(' ', StringComparison.Ordinal)], line[(line.IndexOf(' ', StringComparison.Ordinal) + 1)..]);
            // The steps are captured per line and stay unparsed here; the size must be the
            // painter's own field, as the coordinates in the designs are used without scaling.
            assets.Register<Image>(QVHelper.GetFlagKey(code), () => new DrawnImage(
                FlagPainter.Width, FlagPainter.Height, canvas => FlagPainter.Paint(canvas, steps)));
        }
    }
}
