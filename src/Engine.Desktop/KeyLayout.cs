using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Which letter stands on which key. The window only tells a key's place on an American keyboard; what the player types tells the rest.
/// </summary>
sealed class KeyLayout
{
    readonly Dictionary<KeyboardKey, char> written = [];

    /// <summary>Notes what was written by keys that went down together, where it is clear by which.</summary>
    public void Learn(IReadOnlyCollection<KeyboardKey> pressed, string typed)
    {
        if (pressed.Count == 1 && typed is [var letter] && char.IsAsciiLetter(letter))
            written[pressed.Single()] = char.ToUpperInvariant(letter);
    }

    /// <summary>The letter on a key. One that nobody has typed has the letter of its place, unless another key is known to write that.</summary>
    public char? LetterOf(KeyboardKey key)
    {
        if (written.TryGetValue(key, out var known))
            return known;
        var place = (char)key;
        return char.IsAsciiLetter(place) && !written.ContainsValue(place) ? place : null;
    }
}
