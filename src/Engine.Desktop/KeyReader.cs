using System.Text;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Translates the keyboard.</summary>
sealed class KeyReader
{
    static readonly (KeyboardKey Pressed, Key Means)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
    ];

    static readonly (char Letter, Key Means)[] withControl = [('A', Key.SelectAll), ('C', Key.Copy), ('X', Key.Cut), ('V', Key.Paste)];
    readonly KeyLayout layout = new(Display.LetterAt);

    public void Read(KeyInput input)
    {
        // A key that is pressed and let go within one frame is no longer down, but it was pressed.
        var news = new HashSet<KeyboardKey>();
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            news.Add((KeyboardKey)key);
        input.IsShiftDown = Raylib.IsKeyDown(KeyboardKey.LeftShift) || Raylib.IsKeyDown(KeyboardKey.RightShift);
        foreach (var (pressed, means) in keys)
        {
            if (news.Contains(pressed) || (means is not (Key.Escape or Key.Enter) && Raylib.IsKeyPressedRepeat(pressed)))
                input.Press(means);
        }
        if (Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl) || Raylib.IsKeyDown(KeyboardKey.LeftSuper))
        {
            foreach (var (letter, means) in withControl)
            {
                if (news.Any(key => layout.LetterOf(key) == letter))
                    input.Press(means);
            }
        }
        var typed = "";
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
        {
            if (Rune.IsValid(letter))
                typed += new Rune(letter);
        }
        layout.Learn(news, typed);
        if (typed.Length > 0)
            input.Type(typed);
    }
}
