using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// The quick way for scripts that need no shaping: a glyph for each character, from left to right. Most of the interface is such text.
/// </summary>
sealed class PlainTextLayout : TextLayout
{
    /// <summary>Kept for each thread that draws: a new one costs more memory than the whole layout of a short text.</summary>
    [ThreadStatic]
    static SKPaint? brush;

    readonly List<Piece> pieces = [];
    readonly List<Line> lines = [];

    /// <summary>A part of a run on one line.</summary>
    readonly record struct Piece(TextRun Run, int Start, int Count, ushort[] Glyphs, float[] Advances, SKFont Font, float X, float Width);

    readonly record struct Line(int First, int Count, float Top, float Height, float Baseline, float Width, int Start);

    public static PlainTextLayout? TryMake(List<TextRun> runs, TextStyle style, float width, int mostLines)
    {
        var layout = new PlainTextLayout();
        return layout.Fill(runs, style, width, mostLines) ? layout : null;
    }

    bool Fill(List<TextRun> runs, TextStyle style, float width, int mostLines)
    {
        var top = 0f;
        float x = 0, lineHeight = 0, baseline = 0;
        int firstPiece = 0, lineStart = 0;
        var isFull = false;
        foreach (var run in runs)
        {
            HasColors |= run.Color is not null;
            HasLinks |= run.Link is not null;
            var text = style.Capitals ? run.Text.ToUpper(CultureInfo.CurrentCulture) : run.Text;
            var size = run.Size ?? style.Size;
            var font = new SKFont(Fonts.Get(run.Bold ? Heavier(style.Font) : style.Font), size)
            {
                Subpixel = true,
                Edging = SKFontEdging.Antialias,
                Hinting = SKFontHinting.None,
                SkewX = run.Italic ? -0.2f : 0,
            };
            if (!TryMeasure(text, font, size * style.Spacing, out var glyphs, out var advances))
                return false;
            var at = 0;
            while (at <= text.Length && !isFull)
            {
                lineHeight = Math.Max(lineHeight, size * style.LineHeight);
                baseline = Math.Max(baseline, BaselineOf(font, size * style.LineHeight));
                var end = FitLine(text, advances, at, width - x, x > 0, out var next, out var isOver);
                var taken = Sum(advances, at, end);
                if (end > at)
                    pieces.Add(new Piece(run, at, end - at, glyphs, advances, font, x, taken));
                x += taken;
                at = next;
                if (!isOver)
                    break;
                isFull = lines.Count + 1 >= mostLines;
                CloseLine();
            }
            if (isFull)
                break;
        }
        if (!isFull)
            CloseLine();
        Height = top;
        LineCount = lines.Count;
        return true;

        void CloseLine()
        {
            if (lineHeight == 0)
                (lineHeight, baseline) = (style.Size * style.LineHeight, style.Size);
            lines.Add(new Line(firstPiece, pieces.Count - firstPiece, top, lineHeight, baseline, x, lineStart));
            Width = Math.Max(Width, x);
            top += lineHeight;
            (x, lineHeight, baseline) = (0, 0, 0);
            firstPiece = pieces.Count;
            lineStart = pieces.Count > 0 ? pieces[^1].Run.Start + pieces[^1].Start + pieces[^1].Count : 0;
        }
    }

    /// <summary>
    /// How far the text goes on this line. It breaks behind white space and hyphens; a word longer than a whole line breaks inside.
    /// </summary>
    static int FitLine(string text, float[] advances, int from, float room, bool hasText, out int next, out bool isOver)
    {
        float used = 0;
        var breakAt = -1;
        for (var at = from; at < text.Length; at++)
        {
            if (text[at] == '\n')
            {
                (next, isOver) = (at + 1, true);
                return at;
            }
            used += advances[at];
            if (text[at] == ' ')
                breakAt = at + 1;
            else if (used > room + 0.01f)
            {
                isOver = true;
                if (breakAt > from)
                    next = breakAt;
                else if (hasText)
                    next = from;
                else
                    next = Math.Max(from + 1, at);
                var end = next;
                while (end > from && text[end - 1] == ' ')
                    end--;
                return end;
            }
            else if (text[at] == '-' && at + 1 < text.Length && char.IsLetter(text[at + 1]))
                breakAt = at + 1;
        }
        (next, isOver) = (text.Length, false);
        return text.Length;
    }

    static bool TryMeasure(string text, SKFont font, float spacing, out ushort[] glyphs, out float[] advances)
    {
        glyphs = [];
        advances = [];
        foreach (var letter in text)
        {
            if (letter >= 0x0590 && letter is not (>= '\u1E00' and <= '\u1FFF') and not (>= '\u2010' and <= '\u20CF') and not (>= '\u2100' and <= '\u22FF'))
                return false;
        }
        if (text.Length == 0)
            return true;
        glyphs = new ushort[text.Length];
        font.GetGlyphs(text, glyphs);
        advances = new float[text.Length];
        font.GetGlyphWidths(glyphs, advances, []);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
                advances[i] = 0;
            else if (glyphs[i] == 0)
                return false;
            else
                advances[i] += spacing;
        }
        return true;
    }

    static float BaselineOf(SKFont font, float lineHeight)
    {
        var metrics = font.Metrics;
        return ((lineHeight - (metrics.Descent - metrics.Ascent)) / 2) - metrics.Ascent;
    }

    static float Sum(float[] advances, int from, int to)
    {
        var sum = 0f;
        for (var i = from; i < to; i++)
            sum += advances[i];
        return sum;
    }

    public override void Draw(SKCanvas canvas, float width, TextAlign align, SKColor color, int most = int.MaxValue)
    {
        var paint = brush ??= new SKPaint { IsAntialias = true };
        using var builder = new SKTextBlobBuilder();
        var longest = 0;
        foreach (var piece in pieces)
            longest = Math.Max(longest, piece.Count);
        Span<float> room = longest <= 256 ? stackalloc float[longest] : new float[longest];
        foreach (var line in lines)
        {
            var indent = Indent(width, line.Width, align);
            for (var i = line.First; i < line.First + line.Count; i++)
            {
                var piece = pieces[i];
                var count = Math.Min(piece.Count, most - piece.Run.Start - piece.Start);
                if (count <= 0)
                    return;
                var places = room[..count];
                var x = indent + piece.X;
                for (var letter = 0; letter < count; letter++)
                {
                    places[letter] = x;
                    x += piece.Advances[piece.Start + letter];
                }
                paint.Color = piece.Run.Color is { } own ? ToSkia(own) : color;
                builder.AddHorizontalRun(piece.Glyphs.AsSpan(piece.Start, count), piece.Font, places, line.Top + line.Baseline);
                using var blob = builder.Build();
                if (blob is not null)
                    canvas.DrawText(blob, 0, 0, paint);
                if (piece.Run.Link is not null)
                    canvas.DrawRect(indent + piece.X, line.Top + line.Baseline + 2, piece.Width, 1, paint);
            }
        }
    }

    public override int CharacterAt(Vector2 at, float width, TextAlign align)
    {
        foreach (var line in lines)
        {
            if (at.Y < line.Top || at.Y >= line.Top + line.Height)
                continue;
            var x = at.X - Indent(width, line.Width, align);
            for (var i = line.First; i < line.First + line.Count; i++)
            {
                var piece = pieces[i];
                if (x < piece.X || x >= piece.X + piece.Width)
                    continue;
                var right = piece.X;
                for (var letter = piece.Start; letter < piece.Start + piece.Count; letter++)
                {
                    right += piece.Advances[letter];
                    if (x < right)
                        return piece.Run.Start + letter;
                }
            }
        }
        return -1;
    }

    public override (Vector2 Top, float Height) CaretAt(int index, float width, TextAlign align)
    {
        var line = lines.FindLast(candidate => candidate.Start <= index);
        var x = 0f;
        for (var i = line.First; i < line.First + line.Count; i++)
        {
            var piece = pieces[i];
            var inside = Math.Clamp(index - piece.Run.Start - piece.Start, 0, piece.Count);
            if (inside > 0)
                x = piece.X + Sum(piece.Advances, piece.Start, piece.Start + inside);
        }
        return (new Vector2(Indent(width, line.Width, align) + x, line.Top), line.Height);
    }

    public override TextLink? LinkAt(int character) =>
        pieces.Find(piece => character >= piece.Run.Start + piece.Start && character < piece.Run.Start + piece.Start + piece.Count).Run?.Link;
}
