using System.Numerics;
using System.Text;

namespace Brinewake.Engine;

/// <summary>
/// A line that the player types into. The typed text never acts as markup. Enter submits; Escape, a tap elsewhere and Enter end the edit.
/// </summary>
public sealed class TextField : Component, ITouchReceiver
{
    string text = "";
    int caret;
    int anchor;
    TimeSpan blinkSince;

    public event Action<string>? Changed;
    public event Action<string>? Submitted;
    public event Action<string>? EditEnded;

    /// <summary>Raised when the field gains or loses the keyboard, for those who dress it.</summary>
    public event Action? LookChanged;

    /// <summary>Shows what is typed.</summary>
    public required Label Label { get; init; }

    /// <summary>Shows while nothing is typed.</summary>
    public Label? Placeholder { get; init; }

    /// <summary>Stands where the next letter comes.</summary>
    public Visual? Caret { get; init; }
    public Visual? Selection { get; init; }

    /// <summary>The most characters; 0 sets no limit.</summary>
    public int Limit { get; set; }
    public bool IsMasked { get; set; }
    public bool IsInteractable { get; set; } = true;
    public bool HasFocus => Host.Current.Keys.Focus == this;

    public string Text
    {
        get => text;
        set
        {
            text = Limited(value);
            caret = anchor = text.Length;
            Show();
        }
    }

    public void Focus()
    {
        if (!IsInteractable || HasFocus)
            return;
        Host.Current.Keys.Focus.Alive()?.EndEdit();
        Host.Current.Keys.Focus = this;
        caret = text.Length;
        anchor = 0;
        LookChanged?.Invoke();
        Show();
    }

    public void EndEdit()
    {
        if (!HasFocus)
            return;
        Host.Current.Keys.Focus = null;
        anchor = caret;
        LookChanged?.Invoke();
        Show();
        EditEnded?.Invoke(text);
    }

    protected override void Started()
    {
        Label.IsRich = false;
        Label.Wraps = false;
        Show();
    }

    protected override void Frame()
    {
        if (!HasFocus)
            return;
        var keys = Host.Current.Keys;
        var typed = keys.Typed;
        if (typed.Length > 0)
            Insert(typed);
        if (keys.Take(Key.SelectAll))
            (anchor, caret) = (0, text.Length);
        else if (keys.Take(Key.Copy) || keys.IsPressed(Key.Cut))
            Copy(cut: keys.Take(Key.Cut));
        else if (keys.Take(Key.Paste))
            Insert(Host.Current.Platform.Clipboard);
        else if (keys.Take(Key.Backspace))
            Delete(-1);
        else if (keys.Take(Key.Delete))
            Delete(1);
        else if (keys.Take(Key.Left))
            Move(Step(-1));
        else if (keys.Take(Key.Right))
            Move(Step(1));
        else if (keys.Take(Key.Home))
            Move(0);
        else if (keys.Take(Key.End))
            Move(text.Length);
        else if (keys.Take(Key.Enter))
        {
            EndEdit();
            Submitted?.Invoke(text);
            return;
        }
        else if (keys.Take(Key.Escape))
        {
            EndEdit();
            return;
        }
        else if (typed.Length == 0)
        {
            Blink();
            return;
        }
        blinkSince = Host.Current.Clock.RealTime;
        Show();
    }

    protected override void Disabled() => EndEdit();

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        if (isClick)
            Focus();
    }

    void Insert(string typed)
    {
        var clean = new StringBuilder();
        foreach (var letter in typed)
        {
            if (!char.IsControl(letter))
                clean.Append(letter);
        }
        var (from, to) = Selected;
        var room = Limit > 0 ? Limit - (text.Length - (to - from)) : int.MaxValue;
        var added = Cut(clean.ToString(), room);
        Replace(from, to, added);
    }

    void Copy(bool cut)
    {
        var (from, to) = Selected;
        if (from == to || IsMasked)
            return;
        Host.Current.Platform.Clipboard = text[from..to];
        if (cut)
            Replace(from, to, "");
    }

    void Delete(int direction)
    {
        var (from, to) = Selected;
        if (from == to)
            (from, to) = direction < 0 ? (Step(-1), caret) : (caret, Step(1));
        Replace(from, to, "");
    }

    void Replace(int from, int to, string by)
    {
        var next = string.Concat(text.AsSpan(0, from), by, text.AsSpan(to));
        caret = anchor = from + by.Length;
        if (next == text)
            return;
        text = next;
        Changed?.Invoke(text);
    }

    /// <summary>The next place for the caret; a letter of two halves is never split.</summary>
    int Step(int direction)
    {
        var next = Math.Clamp(caret + direction, 0, text.Length);
        return next > 0 && next < text.Length && char.IsLowSurrogate(text[next]) ? next + direction : next;
    }

    void Move(int to)
    {
        caret = to;
        if (!Host.Current.Keys.IsShiftDown)
            anchor = to;
    }

    (int From, int To) Selected => (Math.Min(caret, anchor), Math.Max(caret, anchor));
    string Limited(string value) => Limit > 0 ? Cut(value, Limit) : value;

    static string Cut(string value, int length)
    {
        if (value.Length <= length)
            return value;
        length = Math.Max(0, length);
        return value[..(length > 0 && char.IsHighSurrogate(value[length - 1]) ? length - 1 : length)];
    }

    void Blink()
    {
        var isOn = (int)((Host.Current.Clock.RealTime - blinkSince).TotalSeconds / 0.53) % 2 == 0;
        if (Caret is not null)
            Caret.On = isOn;
    }

    void Show()
    {
        Label.Text = IsMasked ? new string('•', text.Length) : text;
        if (Placeholder is not null)
            Placeholder.Owner.Active = text.Length == 0 && !HasFocus;
        if (Caret is not null)
            Caret.On = HasFocus;
        var (from, to) = Selected;
        if (Selection is not null)
            Selection.On = HasFocus && from != to;
        if (!HasFocus)
            return;
        PutAt(Caret, caret, caret);
        PutAt(Selection, from, to);
    }

    void PutAt(Visual? mark, int from, int to)
    {
        if (mark?.Owner.Element is not { } element)
            return;
        var start = Label.CaretAt(from);
        element.Position = new Vector2(start, element.Position.Y);
        if (from != to)
            element.Width = Label.CaretAt(to) - start;
    }
}
