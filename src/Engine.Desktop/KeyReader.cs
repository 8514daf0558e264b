using System.Text;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Translates the keyboard.</summary>
sealed class KeyReader
{
    /// <summary>The window forgets all further keys of a frame, and letters only after as many of them.</summary>
    const int MostKeys = 16;

    static readonly Dictionary<KeyboardKey, Key> keys = new()
    {
        [KeyboardKey.Escape] = Key.Escape, [KeyboardKey.Enter] = Key.Enter, [KeyboardKey.KpEnter] = Key.Enter, [KeyboardKey.Space] = Key.Space,
        [KeyboardKey.Tab] = Key.Tab, [KeyboardKey.Backspace] = Key.Backspace, [KeyboardKey.Delete] = Key.Delete, [KeyboardKey.Left] = Key.Left,
        [KeyboardKey.Right] = Key.Right, [KeyboardKey.Up] = Key.Up, [KeyboardKey.Down] = Key.Down, [KeyboardKey.Home] = Key.Home,
        [KeyboardKey.End] = Key.End,
    };

    static readonly Dictionary<char, Key> withControl = new() { ['A'] = Key.SelectAll, ['C'] = Key.Copy, ['X'] = Key.Cut, ['V'] = Key.Paste };
    readonly KeyLayout layout = new(Display.LetterAt);

    public void Read(KeyInput input)
    {
        // A key that is pressed and let go within one frame is no longer down, but it was pressed.
        var news = new List<KeyboardKey>();
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            news.Add((KeyboardKey)key);
        var typed = new List<Rune>();
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            if (Rune.IsValid(letter))
                typed.Add(new Rune(letter));
        }
        input.IsShiftDown = Raylib.IsKeyDown(KeyboardKey.LeftShift) || Raylib.IsKeyDown(KeyboardKey.RightShift);
        foreach (var (held, means) in keys)
        {
            if (means is not (Key.Escape or Key.Enter) && Raylib.IsKeyPressedRepeat(held))
                input.Press(means);
        }
        var hasControl =
            Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl) || Raylib.IsKeyDown(KeyboardKey.LeftSuper);
        Tell(input, news, typed, key => keys.TryGetValue(key, out var means) ? means : hasControl ? WithControl(key) : null);
        layout.Learn(news, string.Concat(typed));
    }

    /// <summary>
    /// The window tells keys and letters apart. Between two keys that act stand the letters of those that write: counted from the end, since a
    /// key that was held before has written more than one.
    /// </summary>
    internal static void Tell(KeyInput input, List<KeyboardKey> pressed, List<Rune> typed, Func<KeyboardKey, Key?> findMeaning)
    {
        var told = 0;
        // Where keys were forgotten, a Tab may have been among them: what has no key here could be the beginning of a password.
        if (pressed.Count >= MostKeys)
            typed = [.. typed.Take(pressed.Count(Writes))];
        foreach (var (index, key) in pressed.Index())
        {
            if (findMeaning(key) is not { } means)
                continue;
            TypeUntil(typed.Count - pressed.Skip(index + 1).Count(Writes));
            input.Press(means);
        }
        TypeUntil(typed.Count);

        void TypeUntil(int end)
        {
            if (end <= told)
                return;
            input.Type(string.Concat(typed[told..end]));
            told = end;
        }

        bool Writes(KeyboardKey key) =>
            findMeaning(key) is null or Key.Space && key is < KeyboardKey.Escape or (>= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual);
    }

    Key? WithControl(KeyboardKey key) => layout.LetterOf(key) is { } letter && withControl.TryGetValue(letter, out var means) ? means : null;
}
