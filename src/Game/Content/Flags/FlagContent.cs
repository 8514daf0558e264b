namespace Quarvel.Corvane;

/// <summary>Registers the flag of every country under its key.</summary>
static class FlagContent
{
    public static IEnumerable<string> Codes => CountryFlags.Designs.Split('\n').Select(static line => line[..line.IndexOf(' ', StringComparison.Ordinal)]);

    public static void Register(Assets assets)
    {
        foreach (var line in CountryFlags.Designs.Split('\n'))
        {
            var (code, steps) = (line[..line.IndexOf(' ', StringComparison.Ordinal)], line[(line.IndexOf(' ', StringComparison.Ordinal) + 1)..]);
            assets.Register<Image>(QVHelper.GetFlagKey(code), () => new DrawnImage(
                FlagPainter.Width, FlagPainter.Height, canvas => FlagPainter.Paint(canvas, steps)));
        }
    }
}
