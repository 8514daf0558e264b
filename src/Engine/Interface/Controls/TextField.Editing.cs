using System.Text;

namespace Brinewake.Engine;

public sealed partial class TextField
{
    (int From, int To) Selected => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    internal void ReadKeys(KeyInput keys)
    {
        var typed = keys.Typed;
        if (typed.Length > 0)
            Insert(typed);
        if (keys.Take(Key.SelectAll))
            (anchor, caret) = (0, text.Length);
        else if (keys.Take(Key.Copy))
            Copy();
        else if (keys.Take(Key.Cut))
            CutOut();
        else if (keys.Take(Key.Paste))
            Insert(Host.Current.Platform.Clipboard);
        else if (keys.Take(Key.Backspace))
            Delete(-1);
        else if (keys.Take(Key.Delete))
            Delete(1);
        else if (keys.Take(Key.Left))
            Move(keys, Step(-1));
        else if (keys.Take(Key.Right))
            Move(keys, Step(1));
        else if (keys.Take(Key.Home))
            Move(keys, 0);
        else if (keys.Take(Key.End))
            Move(keys, text.Length);
        else if (keys.Take(Key.Enter))
        {
            EndEdit();
            Submitted?.Invoke(text);
            return;
        }
        else if (KeepsEscape ? keys.Take(Key.Escape) : keys.IsPressed(Key.Escape))
        {
            EndEdit();
            return;
        }
        else if (keys.Take(Key.Tab))
        {
            FocusNext(keys.IsShiftDown ? -1 : 1);
            return;
        }
        else if (typed.Length == 0)
            return;
        // What was typed belongs to the field, the space bar too.
        keys.Take(Key.Space);
        blinkSince = Host.Current.Clock.RealTime;
        Show();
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
        Replace(from, to, Cut(clean.ToString(), room));
    }

    /// <summary>What is masked stays in the field.</summary>
    bool Copy()
    {
        var (from, to) = Selected;
        if (from == to || IsMasked)
            return false;
        Host.Current.Platform.Clipboard = text[from..to];
        return true;
    }

    void CutOut()
    {
        if (Copy())
            Replace(Selected.From, Selected.To, "");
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

    void Move(KeyInput keys, int to)
    {
        caret = to;
        if (!keys.IsShiftDown)
            anchor = to;
    }

    static string Cut(string value, int length)
    {
        if (value.Length <= length)
            return value;
        length = Math.Max(0, length);
        return value[..(length > 0 && char.IsHighSurrogate(value[length - 1]) ? length - 1 : length)];
    }

    /// <summary>Goes on to the next field of the canvas that a finger could reach too.</summary>
    void FocusNext(int direction)
    {
        if (Owner.Element?.Canvas is not { } canvas)
            return;
        var fields = canvas.Owner.GetAllInTree<TextField>();
        var own = fields.IndexOf(this);
        for (var step = 1; step < fields.Count; step++)
        {
            var next = fields[(own + (step * direction) + fields.Count) % fields.Count];
            if (!next.IsReachable)
                continue;
            next.Focus();
            return;
        }
    }

    bool IsReachable =>
        IsInteractable && Owner.Element is { } element && Canvas.ElementAt(element.ToScreen(element.Area.Center))?.Owner.IsWithin(Owner) == true;
}
