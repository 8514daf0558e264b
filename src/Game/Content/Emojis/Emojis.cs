namespace Quarvel.Corvane;

/// <summary>The pictures that players send each other, by the names that travel.</summary>
public static class Emojis
{
    /// <summary>A square picture with this side; none for a name that is no emoji's, since names come from other players.</summary>
    public static Image? Get(string name, float size) => GetMoment(name, size, 0);

    /// <summary>What it shows, in a few words, for those who only read.</summary>
    public static string Describe(string name) => EmojiRecipes.All.TryGetValue(name, out var recipe)
        ? string.Join(' ', recipe.Split(' ').Select(static part => part.Split('~')[0])) : "";

    internal static bool Moves(string name) => EmojiRecipes.All.TryGetValue(name, out var recipe) && recipe.Contains('~', StringComparison.Ordinal);

    /// <summary>The picture at one of <see cref="EmojiPainter.Moments"/> of its movement.</summary>
    internal static Image? GetMoment(string name, float size, int moment) => !EmojiRecipes.All.TryGetValue(name, out var recipe) ? null
        : Host.Current.Assets.GetOrMake<Image>(FormattableString.Invariant($"Emojis/{name}/{size}/{moment}"), () => new DrawnImage(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            EmojiPainter.Paint(canvas, recipe, moment / (float)EmojiPainter.Moments);
        }));
}
