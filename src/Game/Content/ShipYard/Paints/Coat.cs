using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// How a paint looks. A pattern gives the colour at a place of the ship laid flat, in cells: along the ship and across it, over the edge of
/// the deck and down its side.
/// </summary>
public sealed partial record Coat(Rgba Main, Func<float, float, Vector3> Pattern)
{
    /// <summary>The other colour of a paint that has two.</summary>
    public Rgba Second { get; init; } = Rgba.White;

    /// <summary>The thin line around the deck.</summary>
    public Rgba Trim { get; init; } = Rgba.Parse("#EEF2F4");

    public static IEnumerable<PaintJobCode> Codes =>
        all.SelectMany(static family => family.Value.Select((_, variant) => new PaintJobCode(family.Key, variant)));

    /// <summary>The look of a code; none for the nation's own paint, and for what this version does not know.</summary>
    public static Coat? Of(PaintJobCode code) =>
        all.TryGetValue(code.Type, out var family) && code.Variant >= 0 && code.Variant < family.Length ? family[code.Variant] : null;

    /// <summary>Paints a sheet of this size, under the shade that lies on it. Its upper left corner stays white.</summary>
    public Bitmap PaintSheet(int width, int height, Area area, Bitmap? shade = null)
    {
        const int corner = 2;
        var sheet = Bitmap.Borrow(width, height);
        Parallel.For(0, height, row =>
        {
            for (var column = 0; column < width; column++)
            {
                var at = ((row * width) + column) * 4;
                var pixel = sheet.Pixels.Slice(at, 4);
                pixel.Fill(255);
                if (row < corner && column < corner)
                    continue;
                var color = ColorAt(new Vector2((column + 0.5f) / width, (row + 0.5f) / height), area) * 255;
                if (shade is not null)
                    color *= new Vector3(shade.Pixels[at], shade.Pixels[at + 1], shade.Pixels[at + 2]) / 255;
                (pixel[0], pixel[1], pixel[2]) = ((byte)color.X, (byte)color.Y, (byte)color.Z);
            }
        });
        return sheet;
    }

    /// <summary>The colour at a place of the sheet, which runs from 0 to 1.</summary>
    public Vector3 ColorAt(Vector2 place, Area area) => place == Vector2.Zero ? Vector3.One
        : Vector3.Clamp(Pattern(area.Top - (place.Y * area.Height), area.X + (place.X * area.Width)), Vector3.Zero, Vector3.One);
}
