using System.Globalization;
using System.Text;

namespace Brinewake.Engine;

/// <summary>
/// Rich text: &lt;color=#RRGGBBAA&gt;, &lt;color=name&gt;, &lt;size=14&gt;, &lt;b&gt;, &lt;i&gt;, links [kind=value]words[/kind], and
/// &lt;image=key&gt; for a picture of the assets among the words. What is no tag stays text. Texts typed by players pass
/// <see cref="Escape"/> first.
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
        var runs = Parse(text);
        return runs.Count == 1 ? runs[0].Text : string.Concat(runs.Select(static run => run.Text));
    }

    internal static List<TextRun> Parse(string text)
    {
        if (text.AsSpan().IndexOfAny('<', '[') < 0)
            return [new TextRun(text, 0)];
        return new Reader(text).Read();
    }

    /// <summary>The beginning of a text with an ellipsis.</summary>
    internal static List<TextRun> Shorten(List<TextRun> runs, int length)
    {
        var kept = new List<TextRun>();
        foreach (var run in runs)
        {
            if (run.End < length)
            {
                kept.Add(run);
                continue;
            }
            kept.Add(run with { Text = run.Text[..Math.Max(0, length - run.Start)].TrimEnd() + "…", Picture = null });
            break;
        }
        return kept;
    }

    sealed class Reader(string text)
    {
        readonly List<TextRun> runs = [];
        readonly List<(string Tag, TextRun Outer)> open = [];
        readonly StringBuilder plain = new();
        TextRun look = new("", 0);
        int start;

        public List<TextRun> Read()
        {
            for (var at = 0; at < text.Length;)
            {
                if (text[at] is '<' or '[' && TryReadTag(at, out var end))
                {
                    at = end;
                    continue;
                }
                if (text[at] != EscapedTag)
                    plain.Append(text[at]);
                at++;
            }
            Close(look);
            return runs.Count > 0 ? runs : [look];
        }

        /// <summary>Ends the run before a tag; what follows has the next look.</summary>
        void Close(TextRun next)
        {
            if (plain.Length > 0)
                Add(look with { Text = plain.ToString() });
            plain.Clear();
            look = next;
        }

        void Add(TextRun run)
        {
            runs.Add(run with { Start = start });
            start += run.Text.Length;
        }

        bool TryReadTag(int at, out int end)
        {
            end = text.IndexOf(text[at] == '<' ? '>' : ']', at) + 1;
            if (end == 0)
                return false;
            var tag = text[(at + 1)..(end - 1)];
            if (tag.StartsWith('/'))
                return TryCloseTag(tag[1..]);
            var equals = tag.IndexOf('=');
            var name = equals < 0 ? tag : tag[..equals];
            var value = equals < 0 ? "" : tag[(equals + 1)..];
            if (text[at] == '<' && name == "image" && value.Length > 0)
            {
                Close(look);
                if (Host.Current.Assets.Load<Image>(value) is { } picture)
                    Add(look with { Text = TextRun.PictureMark, Picture = picture });
                return true;
            }
            if ((text[at] == '<' ? ReadLook(name, value) : ReadLink(name, value, end)) is not { } next)
                return false;
            open.Add((name, look));
            Close(next);
            return true;
        }

        /// <summary>Goes back to the look before the tag. One that was opened inside it and never closed ends with it.</summary>
        bool TryCloseTag(string name)
        {
            var opened = open.FindLastIndex(known => known.Tag == name);
            if (opened < 0)
                return false;
            Close(open[opened].Outer);
            open.RemoveRange(opened, open.Count - opened);
            return true;
        }

        TextRun? ReadLook(string name, string value) => name switch
        {
            "b" => look with { Bold = true },
            "i" => look with { Italic = true },
            "size" when float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var size) &&
                size is > 0 and < 500 => look with { Size = size },
            "color" when Rgba.TryParse(value, out var color) || NamedColors.TryGet(value, out color) => look with { Color = color },
            _ => null,
        };

        TextRun? ReadLink(string name, string value, int end) =>
            value.Length > 0 && text.IndexOf($"[/{name}]", end, StringComparison.Ordinal) >= 0 ? look with { Link = new TextLink(name, value) } : null;
    }
}
