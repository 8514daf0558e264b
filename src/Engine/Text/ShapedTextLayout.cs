using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Topten.RichTextKit;

namespace Brinewake.Engine;

/// <summary>Text of any script: joined and right-to-left letters, and fonts that stand in for missing glyphs.</summary>
sealed class ShapedTextLayout : TextLayout
{
    readonly TextBlock block = new();
    readonly List<TextRun> runs;
    readonly TextStyle style;

    public ShapedTextLayout(List<TextRun> runs, TextStyle style, float width, int mostLines)
    {
        this.runs = runs;
        this.style = style;
        HasColors = runs.Exists(static run => run.Color is not null);
        HasLinks = runs.Exists(static run => run.Link is not null);
        block.FontMapper = FontsOfTheGame.Shared;
        if (float.IsFinite(width))
            block.MaxWidth = Math.Max(1, width);
        if (mostLines != int.MaxValue)
            block.MaxLines = mostLines;
        Fill(SKColors.White);
        Width = block.MeasuredWidth;
        Height = block.MeasuredHeight;
        LineCount = block.Lines.Count;
    }

    void Fill(SKColor color)
    {
        block.Clear();
        foreach (var run in runs)
        {
            block.AddText(style.Capitals ? run.Text.ToUpper(CultureInfo.CurrentCulture) : run.Text, new Style
            {
                FontFamily = (run.Bold ? Heavier(style.Font) : style.Font).ToString(),
                FontSize = run.Size ?? style.Size,
                FontItalic = run.Italic,
                LetterSpacing = style.Size * style.Spacing,
                LineHeight = style.LineHeight / 1.36f, // the kit counts from the font's own line height
                TextColor = run.Color is { } own ? ToSkia(own) : color,
                Underline = run.Link is null ? UnderlineStyle.None : UnderlineStyle.Solid,
            });
        }
    }

    public override void Draw(SKCanvas canvas, float width, TextAlign align, SKColor color, int most = int.MaxValue)
    {
        Fill(color);
        Arrange(width, align);
        block.Paint(canvas, new TextPaintOptions { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None });
    }

    public override int CharacterAt(Vector2 at, float width, TextAlign align)
    {
        Arrange(width, align);
        var hit = block.HitTest(at.X, at.Y);
        return hit.OverCodePointIndex < 0 ? -1 : block.CodePointToCharacterIndex(hit.OverCodePointIndex);
    }

    public override (Vector2 Top, float Height) CaretAt(int index, float width, TextAlign align)
    {
        Arrange(width, align);
        var caret = block.GetCaretInfo(new CaretPosition(block.CharacterToCodePointIndex(index)));
        return (new Vector2(caret.CaretRectangle.Left, caret.CaretRectangle.Top), caret.CaretRectangle.Height);
    }

    public override TextLink? LinkAt(int character) =>
        runs.Find(run => character >= run.Start && character < run.Start + run.Text.Length)?.Link;

    void Arrange(float width, TextAlign align)
    {
        block.MaxWidth = Math.Max(width, Width);
        block.Alignment = align switch
        {
            TextAlign.Center => TextAlignment.Center,
            TextAlign.Right => TextAlignment.Right,
            _ => TextAlignment.Left,
        };
    }

    /// <summary>Hands the kit our own typefaces, which it asks for by family name.</summary>
    sealed class FontsOfTheGame : FontMapper
    {
        static FontsOfTheGame? shared;

        public static FontsOfTheGame Shared => shared ??= new FontsOfTheGame();

        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            Enum.TryParse<Font>(style.FontFamily, out var font) ? Fonts.Get(font) : Default.TypefaceFromStyle(style, ignoreFontVariants);
    }
}
