using System.Globalization;
using System.Text;

namespace Brinewake.Engine;

/// <summary>
/// Rich text: &lt;color=#RRGGBBAA&gt;, &lt;color=name&gt;, &lt;size=14&gt;, &lt;b&gt;, &lt;i&gt; and links [kind=value]words[/kind].
/// What is no tag stays text. Texts typed by players pass <see cref="Escape"/> first.
/// </summary>
public static class Markup
{
    const char EscapedTag = '\u2060'; // a word joiner behind the bracket: invisible, and no tag begins with it

    /// <summary>Makes a text harmless: it shows as it was typed and never acts as markup.</summary>
    public static string Escape(string? text) =>
        text is null ? "" : text.Replace("<", "<" + EscapedTag, StringComparison.Ordinal).Replace("[", "[" + EscapedTag, StringComparison.Ordinal);

    /// <summary>The text without its tags.</summary>
    public static string Strip(string text)
    {
        var plain = new StringBuilder();
        foreach (var run in Parse(text))
            plain.Append(run.Text);
        return plain.ToString();
    }

    internal static List<TextRun> Parse(string text)
    {
        var runs = new List<TextRun>();
        if (text.AsSpan().IndexOfAny('<', '[') < 0)
        {
            runs.Add(new TextRun(text, 0));
            return runs;
        }
        var look = new TextRun("", 0);
        var outer = new Stack<(string Tag, TextRun Look)>();
        var plain = new StringBuilder();
        var start = 0;
        var at = 0;
        while (at < text.Length)
        {
            if (text[at] is '<' or '[' && TryReadTag(text, at, look, outer, out var next, out var end))
            {
                if (plain.Length > 0)
                    runs.Add(look with { Text = plain.ToString(), Start = start });
                plain.Clear();
                look = next;
                at = end;
                start = at;
                continue;
            }
            if (text[at] != EscapedTag)
                plain.Append(text[at]);
            at++;
        }
        if (plain.Length > 0 || runs.Count == 0)
            runs.Add(look with { Text = plain.ToString(), Start = start });
        return runs;
    }

    static bool TryReadTag(string text, int at, TextRun look, Stack<(string Tag, TextRun Look)> outer, out TextRun next, out int end)
    {
        next = look;
        end = text.IndexOf(text[at] == '<' ? '>' : ']', at);
        if (end < 0)
            return false;
        var tag = text[(at + 1)..end++];
        if (tag.StartsWith('/'))
        {
            if (outer.Count == 0 || outer.Peek().Tag != tag[1..])
                return false;
            next = outer.Pop().Look;
            return true;
        }
        var equals = tag.IndexOf('=');
        var name = equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? "" : tag[(equals + 1)..];
        var read = text[at] == '<' ? ReadLook(look, name, value) : ReadLink(look, name, value, text, end);
        if (read is null)
            return false;
        outer.Push((name, look));
        next = read;
        return true;
    }

    static TextRun? ReadLook(TextRun look, string name, string value) => name switch
    {
        "b" => look with { Bold = true },
        "i" => look with { Italic = true },
        "size" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) && size > 0 => look with { Size = size },
        "color" when Rgba.TryParse(value, out var color) || NamedColors.TryGet(value, out color) => look with { Color = color },
        _ => null,
    };

    static TextRun? ReadLink(TextRun look, string name, string value, string text, int end) =>
        value.Length > 0 && text.IndexOf($"[/{name}]", end, StringComparison.Ordinal) >= 0 ? look with { Link = new TextLink(name, value) } : null;
}
