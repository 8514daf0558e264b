using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// The quick way for scripts that need no shaping: a glyph for each character, from left to right. Most of the interface is such text.
/// </summary>
sealed class PlainTextLayout : TextLayout
{
    /// <summary>As a part of the size.</summary>
    const float TabWidth = 2;

    /// <summary>Kept for each thread that draws: new ones cost more memory than the whole layout of a short text.</summary>
    [ThreadStatic]
    static SKPaint? brush;

    [ThreadStatic]
    static SKTextBlobBuilder? builder;

    readonly string text;
    readonly TextStyle style;
    readonly ushort[] glyphs;
    readonly float[] advances;
    readonly List<Line> lines = new(1);

    readonly record struct Line(int Start, int End, float Width, float Top, float Height, float Baseline);

    PlainTextLayout(List<TextRun> runs, string text, TextStyle style) : base(runs) =>
        (this.text, this.style, glyphs, advances) = (text, style, new ushort[text.Length], new float[text.Length]);

    /// <summary>None when the text needs more than this layout can do.</summary>
    public static PlainTextLayout? TryMake(List<TextRun> runs, TextStyle style, float width, int mostLines)
    {
        var text = style.Spell(runs.Count == 1 ? runs[0].Text : string.Concat(runs.Select(static run => run.Text)));
        if (!IsPlain(text))
            return null;
        var layout = new PlainTextLayout(runs, text, style);
        foreach (var run in runs)
        {
            if (!layout.TryMeasure(run))
                return null;
        }
        layout.BreakLines(width, mostLines);
        return layout;
    }

    /// <summary>Latin, Greek and Cyrillic letters with the usual signs.</summary>
    static bool IsPlain(string text)
    {
        foreach (var letter in text)
        {
            if (letter >= 0x0590
                && letter is not ((>= '\u1E00' and <= '\u1FFF') or (>= '\u2010' and <= '\u20CF') or (>= '\u2100' and <= '\u22FF') or '\uFFFC'))
                return false;
        }
        return true;
    }

    bool TryMeasure(TextRun run)
    {
        var size = run.Size ?? style.Size;
        if (run.Picture is { } picture)
        {
            advances[run.Start] = size * PictureSize * picture.Width / picture.Height;
            return true;
        }
        if (run.Text.Length == 0)
            return true;
        var face = FaceOf(run);
        var font = face.At(size);
        var own = glyphs.AsSpan(run.Start, run.Text.Length);
        font.GetGlyphs(text.AsSpan(run.Start, run.Text.Length), own);
        font.GetGlyphWidths(own, advances.AsSpan(run.Start, run.Text.Length), []);
        for (var at = run.Start; at < run.End; at++)
        {
            if (text[at] < ' ')
            {
                glyphs[at] = font.GetGlyph(' ');
                advances[at] = text[at] == '\t' ? size * TabWidth : 0;
            }
            else if (glyphs[at] == 0)
                return false;
            else
                advances[at] += size * (style.Spacing + (at + 1 < run.End ? face.Kerning(text[at], text[at + 1]) : 0));
        }
        return true;
    }

    void BreakLines(float width, int mostLines)
    {
        for (var start = 0; start <= text.Length;)
        {
            if (lines.Count == mostLines)
            {
                IsCut = true;
                break;
            }
            var end = EndOfLine(start, width, out var next);
            var (ascent, descent) = Extent(start, end);
            // White space at the end takes room, but the words before it are what stands in the middle or at the right.
            lines.Add(new Line(start, end, Sum(start, WithoutSpace(start, end)), Height, ascent + descent, ascent));
            Width = Math.Max(Width, Sum(start, end));
            Height += ascent + descent;
            start = next;
        }
    }

    /// <summary>
    /// How far the text goes on this line. It breaks behind white space and hyphens, but not within "e-mail"; a word longer than a whole line breaks inside.
    /// </summary>
    int EndOfLine(int start, float room, out int next)
    {
        float used = 0;
        var breakAt = start;
        for (var at = start; at < text.Length; at++)
        {
            if (text[at] == '\n')
            {
                next = at + 1;
                return at;
            }
            used += advances[at];
            if (text[at] == ' ')
                breakAt = at + 1;
            else if (used > room + 0.01f && at > start)
            {
                HasBrokenWord |= breakAt == start;
                next = breakAt > start ? breakAt : at;
                return WithoutSpace(start, next);
            }
            else if (text[at] == '-' && at > 1 && char.IsLetterOrDigit(text[at - 2]) && at + 1 < text.Length && char.IsLetter(text[at + 1]))
                breakAt = at + 1;
        }
        next = text.Length + 1;
        return text.Length;
    }

    int WithoutSpace(int start, int end)
    {
        while (end > start && text[end - 1] == ' ')
            end--;
        return end;
    }

    /// <summary>How far a line reaches above and below its baseline: as far as the largest letters on it ask.</summary>
    (float Ascent, float Descent) Extent(int start, int end)
    {
        float ascent = 0, descent = 0;
        foreach (var run in Runs)
        {
            var stands = start == end ? run.Start <= start && run.End >= end : run.Start < end && run.End > start;
            if (!stands)
                continue;
            var size = run.Size ?? style.Size;
            var face = FaceOf(run);
            var lead = (style.LineHeight - face.Ascent - face.Descent) / 2;
            ascent = Math.Max(ascent, size * (lead + face.Ascent));
            descent = Math.Max(descent, size * (lead + face.Descent));
        }
        return (ascent, descent);
    }

    FontFace FaceOf(TextRun run) => Fonts.Get(run.Bold ? Fonts.Heavier(style.Font) : style.Font, run.Italic);

    float Sum(int from, int to)
    {
        var sum = 0f;
        for (var i = from; i < to; i++)
            sum += advances[i];
        return sum;
    }

    public override void Draw(SKCanvas canvas, TextAlign align, TextInk ink)
    {
        var paint = brush ??= new SKPaint { IsAntialias = true };
        paint.Style = ink.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        (paint.StrokeWidth, paint.StrokeJoin) = (ink.Outline * 2, SKStrokeJoin.Round);
        foreach (var line in lines)
        {
            var x = Indent(Width, line.Width, align);
            foreach (var run in Runs)
            {
                var from = Math.Max(run.Start, line.Start);
                var to = Math.Min(run.End, line.End);
                if (from >= to)
                    continue;
                paint.Color = run.Color is { } own && !ink.IsUniform ? own.ToSkia() : ink.Color;
                if (run.Picture is null)
                    DrawLetters(canvas, run, from, to, x, line.Top + line.Baseline, paint);
                else
                    DrawPicture(canvas, run, x, line.Top + line.Baseline, advances[from], run.Size ?? style.Size, ink);
                x += Sum(from, to);
            }
        }
    }

    void DrawLetters(SKCanvas canvas, TextRun run, int from, int to, float x, float baseline, SKPaint paint)
    {
        Span<float> places = to - from <= 256 ? stackalloc float[to - from] : new float[to - from];
        var at = x;
        for (var i = from; i < to; i++)
        {
            places[i - from] = at;
            at += advances[i];
        }
        var letters = builder ??= new SKTextBlobBuilder();
        letters.AddHorizontalRun(glyphs.AsSpan(from, to - from), FaceOf(run).At(run.Size ?? style.Size), places, baseline);
        using (var blob = letters.Build())
            canvas.DrawText(blob, 0, 0, paint);
        if (run.Link is not null)
            canvas.DrawRect(x, baseline + 2, at - x, 1, paint);
    }

    public override int CharacterAt(Vector2 at, TextAlign align)
    {
        var found = lines.FindIndex(line => at.Y >= line.Top && at.Y < line.Top + line.Height);
        if (found < 0)
            return -1;
        var x = Indent(Width, lines[found].Width, align);
        for (var i = lines[found].Start; i < lines[found].End && at.X >= x; i++)
        {
            x += advances[i];
            if (at.X < x)
                return i;
        }
        return -1;
    }

    public override int CaretIndexAt(Vector2 at, TextAlign align)
    {
        var line = lines.Find(line => at.Y < line.Top + line.Height);
        if (line.Height == 0)
            line = lines[^1];
        var x = Indent(Width, line.Width, align);
        for (var i = line.Start; i < line.End; i++)
        {
            if (at.X < x + (advances[i] / 2))
                return i;
            x += advances[i];
        }
        return line.End;
    }

    public override (Vector2 Top, float Height) CaretAt(int index, TextAlign align)
    {
        var line = lines.FindLast(line => line.Start <= index);
        return (new Vector2(Indent(Width, line.Width, align) + Sum(line.Start, Math.Min(index, line.End)), line.Top), line.Height);
    }
}
