using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>The pictures that players send each other, by the names that travel.</summary>
public static class Emojis
{
    /// <summary>A square picture with this side; none for a name that is no emoji's, since names come from other players.</summary>
    public static Image? Get(string name, float size) => !EmojiRecipes.All.ContainsKey(name) ? null
        : Host.Current.Assets.GetOrMake<Image>(FormattableString.Invariant($"Emojis/{name}/{size}"), () => new DrawnImage(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            using var brush = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF, 0xC9, 0x3C) };
            canvas.DrawCircle(50, 50, 46, brush);
        }));
}
