/*
 * Holds two separate colour tables that EmojiPainter reads by name. The first word of a recipe is
 * looked up in Faces, and if it is found there a round face is painted in those three shades; the
 * colour at the start of each step in EmojiParts is looked up in All. Some names, such as "gold"
 * and "pale", stand in both tables with different values, so a change to one does not reach the
 * other.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>The colours in the recipes of emojis, by name.</summary>
static class EmojiColors
{
    /// <summary>
    /// A name here must not also be the name of a part that opens a sign's recipe: EmojiPainter
    /// tries this table first and would paint a face instead of that part.
    /// </summary>
    public static IReadOnlyDictionary<string, Face> Faces { get; } = new Dictionary<string, Face>
    {
        ["gold"] = new(0xFFEB8A, 0xFFC631, 0xE58A12),
        ["red"] = new(0xFF9C78, 0xF0523A, 0xA81C18),
        ["ice"] = new(0xD6F3FF, 0x78C6F2, 0x2B76BC),
        ["green"] = new(0xDDF28C, 0x93C63A, 0x4E7F1C),
        ["olive"] = new(0xF4EE8E, 0xD2C53C, 0x8A7A16),
        ["violet"] = new(0xDDB4FF, 0x9A5AE0, 0x552A9A),
        ["pale"] = new(0xFFFFFF, 0xF1EEE8, 0xB9B4AC),
        ["grey"] = new(0xE2E8EE, 0xA6B3C0, 0x64727F),
    };

    /// <summary>
    /// Names must start with a small letter and hold no dot or blank, since the step parser finds
    /// the name by its first small letter and ends it at the dot or blank. An unknown name throws
    /// when the step is read.
    /// </summary>
    public static IReadOnlyDictionary<string, SKColor> All { get; } = new Dictionary<string, SKColor>
    {
        ["ink"] = Brushes.Color(0x3A2110), ["mouth"] = Brushes.Color(0x6E1F1A), ["tongue"] = Brushes.Color(0xF2617A),
        ["white"] = SKColors.White, ["pale"] = Brushes.Color(0xDCE8F2), ["steel"] = Brushes.Color(0x8FA1B3), ["dark"] = Brushes.Color(0x2B3440),
        ["gold"] = Brushes.Color(0xFFD65A), ["flame"] = Brushes.Color(0xF0701A), ["red"] = Brushes.Color(0xE2362E),
        ["leather"] = Brushes.Color(0x9A5A2A), ["hand"] = Brushes.Color(0xFFC631), ["edge"] = Brushes.Color(0xA85E0C), ["lid"] = Brushes.Color(0xE9A31F),
        ["tear"] = Brushes.Color(0x3FA9F5), ["ice"] = Brushes.Color(0xCDF0FF), ["foam"] = Brushes.Color(0x7FD4E8), ["sea"] = Brushes.Color(0x1F78B4),
        ["navy"] = Brushes.Color(0x1B3A78), ["horn"] = Brushes.Color(0x6A34B4), ["green"] = Brushes.Color(0x35B04A), ["slime"] = Brushes.Color(0x6FB52A),
        ["lime"] = Brushes.Color(0xB5E45A), ["blush"] = Brushes.Color(0xF2603C, 0x90), ["pane"] = Brushes.Color(0xFFFFFF, 0x80),
        ["glint"] = Brushes.Color(0xFFFFFF, 0xB0),
    };

    /// <summary>
    /// PaintFace runs its gradient from Light through Plain to Shade, and draws the rim in Shade
    /// too.
    /// </summary>
    public sealed record Face(SKColor Light, SKColor Plain, SKColor Shade)
    {
        /// <summary>
        /// Lets the table above be written as plain hex numbers, each turned into a colour by
        /// Brushes.Color.
        /// </summary>
        public Face(uint light, uint plain, uint shade) : this(Brushes.Color(light), Brushes.Color(plain), Brushes.Color(shade)) { }
    }
}
