/*
 * Goes through the table in MedalDesigns and registers a drawn picture for each line, under the
 * folder and the name of its MedalType. The last word of a line is passed on both as a sign and,
 * through FindFlag, as a possible country.
 */
namespace Quarvel.Corvane;

/// <summary>Registers the picture of every medal under its key.</summary>
static class MedalContent
{
    public const string PicturePath = "Textures/Medals/";

    public static void Register(Assets assets)
    {
        foreach (var line in MedalDesigns.Lines.Split('\n'))
        {
            // The columns of the table are padded with spaces, so empty pieces must go or the
            // places of the words would shift.
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // A first word that is no MedalType throws here, at registration. The other words are
            // read only when the picture is drawn.
            assets.Register<Image>(PicturePath + Enum.Parse<MedalType>(words[0]), () => new DrawnImage(
                MedalPainter.Width, MedalPainter.Height,
                canvas => MedalPainter.Paint(canvas, words[1], words[2], (words[3], words[4]), words[5], FindFlag(words[5]))));
        }
    }

    /// <summary>
    /// Cuts off the two letters of the country and the space, and returns the rest of that line. A
    /// word without such a line, as a sign like "star" is meant to be, gives null.
    /// </summary>
    static string? FindFlag(string code) =>
        CountryFlags.Designs.Split('\n').FirstOrDefault(design => design.StartsWith(code + " ", StringComparison.Ordinal))?[3..];
}
