using SkiaSharp;

namespace Brinewake.Engine;

public sealed partial class Label
{
    const float SmallestSize = 8;

    /// <summary>What rounding may add to a text that just fits.</summary>
    const float Tolerance = 0.5f;
    List<TextRun>? runs;
    TextLayout? onOneLine;
    (float Width, TextLayout Layout)? wrapped;
    (float Width, float Height, TextLayout Layout)? fitted;
    (float Fitness, TextLayout Layout)? evened;
    TextImage? image;
    bool isImageStale;
    SKColor drawnInk;

    float fitness = 1;

    /// <summary>
    /// How large the letters show beside their own size: less than 1 when the text had to shrink or stands out, 0 when it was cut off or
    /// broke a word.
    /// </summary>
    public float Fitness
    {
        get
        {
            var own = FitnessAlone;
            return Peers is { } peers && Overflow == TextOverflow.Shrink ? Math.Min(own, peers.Fitness) : own;
        }
    }

    /// <summary>The same without regard to the titles beside this one.</summary>
    internal float FitnessAlone
    {
        get
        {
            _ = FitAlone(Owner.Element!.Area);
            return fitness;
        }
    }

    /// <summary>The lines as they show in an area, shortened or made smaller when they or those beside them must.</summary>
    TextLayout Fit(Area area)
    {
        var alone = FitAlone(area);
        var common = Peers is { } peers && Overflow == TextOverflow.Shrink ? peers.Fitness : 1;
        if (common >= fitness)
        {
            isImageStale |= evened is not null;
            evened = null;
            return alone;
        }
        if (evened is not { } known || known.Fitness != common)
        {
            evened = known = (common, Make(Style with { Size = Style.Size * common }, Wraps ? area.Width : float.PositiveInfinity));
            isImageStale = true;
        }
        return known.Layout;
    }

    TextLayout FitAlone(Area area)
    {
        if (fitted is { } known && known.Width == area.Width && known.Height == area.Height)
            return known.Layout;
        var made = Lay(Wraps ? area.Width : float.PositiveInfinity);
        fitness = Overflow != TextOverflow.Visible ? 1 : made.HasBrokenWord ? 0 : made.Width > area.Width + Tolerance ? area.Width / made.Width : 1;
        if (Overflow != TextOverflow.Visible && !Fits(made, area))
            made = Overflow == TextOverflow.Shrink ? Shrink(made, area) : Shorten(area);
        isImageStale |= !ReferenceEquals(fitted?.Layout, made);
        evened = null;
        fitted = (area.Width, area.Height, made);
        return made;
    }

    TextLayout Lay(float width)
    {
        onOneLine ??= Make(Style, float.PositiveInfinity);
        if (onOneLine.Width <= width)
            return onOneLine;
        if (wrapped is not { } known || known.Width != width)
            wrapped = known = (width, IsBalanced ? Balance(width) : Make(Style, width));
        return known.Layout;
    }

    /// <summary>The narrowest lines that are no more than those of the whole width.</summary>
    TextLayout Balance(float width)
    {
        var best = Make(Style, width);
        var (tooNarrow, enough) = (0f, best.Width);
        while (enough - tooNarrow > Style.Size / 4)
        {
            var middle = (tooNarrow + enough) / 2;
            var tried = Make(Style, middle);
            if (tried.Height > best.Height || tried.IsCut || tried.HasBrokenWord)
                tooNarrow = middle;
            else
                (enough, best) = (middle, tried);
        }
        return best;
    }

    List<TextRun> Runs => runs ??= IsRich ? Markup.Parse(text) : [new TextRun(text, 0)];

    TextLayout Make(TextStyle style, float width) => TextLayout.Make(Runs, style, width, MostLines);

    /// <summary>Who may write smaller breaks no word.</summary>
    bool Fits(TextLayout made, Area area) =>
        !made.IsCut && !(made.HasBrokenWord && Overflow == TextOverflow.Shrink)
        && made.Width <= area.Width + Tolerance && made.Height <= area.Height + Tolerance;

    TextLayout Shrink(TextLayout made, Area area)
    {
        var smaller = Style;
        while (!Fits(made, area) && smaller.Size > SmallestSize)
        {
            // A single line tells by how much it is too large; lines that break anew have to be tried.
            var factor = Wraps ? 0.94f : Math.Clamp(Math.Min(area.Width / made.Width, area.Height / made.Height), 0.5f, 0.98f);
            smaller = smaller with { Size = Math.Max(SmallestSize, smaller.Size * factor) };
            made = Make(smaller, Wraps ? area.Width : float.PositiveInfinity);
        }
        fitness = smaller.Size / Style.Size;
        return made;
    }

    TextLayout Shorten(Area area)
    {
        // A single line shows even where the element is lower than the line.
        var room = area with { Height = Math.Max(area.Height, Style.Size * Style.LineHeight) };
        fitness = 0;
        int fits = 0, tooLong = Length;
        var best = Shortened(0);
        while (fits < tooLong)
        {
            var middle = (fits + tooLong + 1) / 2;
            var made = Shortened(middle);
            if (Fits(made, room))
                (fits, best) = (middle, made);
            else
                tooLong = middle - 1;
        }
        return best;

        TextLayout Shortened(int length) =>
            TextLayout.Make(Markup.Shorten(Runs, length), Style, Wraps ? area.Width : float.PositiveInfinity, MostLines);
    }

    /// <summary>Sizes in whole units keep neighbours on whole places. Thirty and a breath are thirty.</summary>
    static float Whole(float size) => MathF.Ceiling(size - 0.01f);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        ForgetLayout();
        if (HasOwner)
            AskForRoom();
    }

    void AskForRoom()
    {
        Owner.Element?.RequestLayout();
        Peers?.Owner.Element?.RequestLayout();
    }

    void ChangeLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isImageStale = true;
    }

    void ForgetLayout()
    {
        (runs, onOneLine, wrapped, fitted, evened) = (null, null, null, null, null);
        isImageStale = true;
    }
}
