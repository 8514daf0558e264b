using System.Collections.Concurrent;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>Opens the typefaces once. A font file that is missing is said once, and the system's own font stands in.</summary>
static class Fonts
{
    const string File = "Fonts/OpenSans.ttf";
    static readonly ConcurrentDictionary<Font, SKTypeface> faces = new();

    public static SKTypeface Get(Font font) => faces.GetOrAdd(font, Open);

    static SKTypeface Open(Font font)
    {
        var path = Path.Combine(AppContext.BaseDirectory, File);
        if (System.IO.File.Exists(path))
        {
            using var stream = SKFileStream.OpenStream(path);
            // The upper half of the index names one of the variable font's instances, counted from 1 in the order of the enumeration.
            if (SKFontManager.Default.CreateTypeface(stream, ((int)font + 1) << 16) is { } face)
                return face;
        }
        Host.Current.Log.WarnOnce($"The font {File} is missing; the system's own stands in.");
        return SKTypeface.Default;
    }
}
