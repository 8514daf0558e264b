using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Which letter stands on which key. The window only tells a key's place on an American keyboard. The system knows the rest on most
/// desktops, and what the player types tells it everywhere, also when he changes to another keyboard.
/// </summary>
/// <param name="ask">Tells the letter at one of the places that keyboards number alike; none where nobody knows it.</param>
sealed class KeyLayout(Func<int, char?> ask)
{
    static readonly (int First, string Places)[] rows = [(16, "QWERTYUIOP"), (30, "ASDFGHJKL"), (44, "ZXCVBNM")];
    readonly Dictionary<KeyboardKey, char> written = [];

    /// <summary>Notes what was written by keys that went down together, where it is clear by which.</summary>
    public void Learn(IReadOnlyCollection<KeyboardKey> pressed, string typed)
    {
        if (pressed.Count == 1 && typed is [var letter] && char.IsAsciiLetter(letter))
            written[pressed.Single()] = char.ToUpperInvariant(letter);
    }

    /// <summary>The letter on a key. One that nobody has typed has that of the system, or of its place, unless another key writes it.</summary>
    public char? LetterOf(KeyboardKey key)
    {
        if (written.TryGetValue(key, out var known))
            return known;
        var letter = AskSystem((char)key) ?? (char)key;
        return char.IsAsciiLetter(letter) && !written.ContainsValue(letter) ? letter : null;
    }

    char? AskSystem(char place)
    {
        foreach (var (first, places) in rows)
        {
            if (places.IndexOf(place) is var at and >= 0)
                return ask(first + at) is { } letter && char.IsAsciiLetter(letter) ? char.ToUpperInvariant(letter) : null;
        }
        return null;
    }
}
