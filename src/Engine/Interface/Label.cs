using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// A text. It is drawn once at the size at which it shows, and anew only when text, look or scale change.
/// Rich text is read by <see cref="Markup"/>; <see cref="Visual.Tint"/> is its colour.
/// </summary>
public sealed class Label : Visual, IMeasured, ITouchReceiver
{
    static readonly TextStyle plainStyle = new(Font.Regular, 18);
    string text = "";
    TextStyle style = plainStyle;
    TextAlign align;
    TextOverflow overflow;
    bool wraps = true;
    bool isRich = true;
    int mostLines = int.MaxValue;
    int uncovered = int.MaxValue;
    Rgba? shadow;
    TextLayout? layout;
    TextImage? image;
    TextLayout? onOneLine;
    (float Width, TextLayout Layout)? wrapped;
    Rgba drawnTint;
    float layoutWidth;
    float layoutHeight;

    /// <summary>Raised with the link whose words were tapped.</summary>
    public event Action<TextLink>? LinkTapped;

    public string Text { get => text; set => Change(ref text, value); }
    public TextStyle Style { get => style; set => Change(ref style, value); }
    public TextAlign Align { get => align; set => Change(ref align, value); }

    /// <summary>Where the lines stand in a higher element: 0 at its foot, 1 at its head.</summary>
    public float VerticalAlign { get; set; } = 0.5f;
    public TextOverflow Overflow { get => overflow; set => Change(ref overflow, value); }
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }
    public bool IsRich { get => isRich; set => Change(ref isRich, value); }
    public int MostLines { get => mostLines; set => Change(ref mostLines, value); }
    public Rgba? Shadow { get => shadow; set => Change(ref shadow, value); }

    /// <summary>How many characters show, for texts that appear letter by letter.</summary>
    public int Uncovered
    {
        get => uncovered;
        set
        {
            if (uncovered == value)
                return;
            uncovered = value;
            image = null;
        }
    }

    public float MinWidth => 0;
    public float PreferredWidth => MathF.Ceiling(Lay(float.PositiveInfinity).Width);
    public float PreferredHeight(float width) => MathF.Ceiling(Lay(wraps ? width : float.PositiveInfinity).Height);

    /// <summary>The link whose words stand at a place of the screen.</summary>
    public TextLink? LinkAt(Vector2 screenPoint)
    {
        var canvas = Owner.Element?.Canvas;
        if (canvas is null || layout is null)
            return null;
        var at = Pose.ToLocal(new Vector3(canvas.ToCanvas(screenPoint), 0));
        var corner = Corner(Owner.Element!.Area);
        var character = layout.CharacterAt(new Vector2(at.X - corner.X, corner.Y - at.Y), layout.Width, align);
        return character < 0 ? null : layout.LinkAt(character);
    }

    /// <summary>How far from the element's left edge the caret stands before a character.</summary>
    public float CaretAt(int index)
    {
        var area = Owner.Element!.Area;
        Fit(area);
        return Corner(area).X - area.X + layout!.CaretAt(index, layout.Width, align).Top.X;
    }

    bool ITouchReceiver.AcceptsTouches => LinkTapped is not null && layout is { HasLinks: true };

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        if (isClick && LinkAt(touch.Position) is { } link)
            LinkTapped?.Invoke(link);
    }

    protected internal override void Paint(Painter painter, Area area)
    {
        if (text.Length == 0)
            return;
        Fit(area);
        if (layout!.HasColors && drawnTint != Tint)
            image = null;
        drawnTint = Tint;
        image ??= new TextImage(
            layout!, align, layout.HasColors ? ToSkia(Tint.WithAlpha(1)) : SKColors.White, shadow is { } dark ? ToSkia(dark) : null, uncovered);
        var corner = Corner(area);
        var target = new Area(corner.X - TextImage.Margin, corner.Y - image.Height + TextImage.Margin, image.Width, image.Height);
        painter.Crisp(image, target, layout.HasColors ? Rgba.White.WithAlpha(Tint.A) : Tint);
    }

    /// <summary>The upper left corner of the lines.</summary>
    Vector2 Corner(Area area) => new(
        area.X + (align switch
        {
            TextAlign.Center => (area.Width - layout!.Width) / 2,
            TextAlign.Right => area.Width - layout!.Width,
            _ => 0,
        }),
        area.Y + layout!.Height + ((area.Height - layout.Height) * VerticalAlign));

    void Fit(Area area)
    {
        if (layout is not null && layoutWidth == area.Width && layoutHeight == area.Height)
            return;
        var made = Lay(wraps ? area.Width : float.PositiveInfinity);
        if (overflow != TextOverflow.Visible && (made.Width > area.Width + 0.5f || made.Height > area.Height + 0.5f || made.LineCount > mostLines))
            made = overflow == TextOverflow.Shrink ? Shrunk(area) : Shortened(area);
        layout = made;
        (layoutWidth, layoutHeight) = (area.Width, area.Height);
        image = null;
    }

    TextLayout Lay(float width)
    {
        if (float.IsPositiveInfinity(width))
            return onOneLine ??= TextLayout.Make(text, style, width, isRich, mostLines);
        if (onOneLine is { } whole && whole.Width <= width)
            return whole;
        if (wrapped is not { } known || known.Width != width)
            wrapped = known = (width, TextLayout.Make(text, style, width, isRich, mostLines));
        return known.Layout;
    }

    TextLayout Shrunk(Area area)
    {
        var smaller = style;
        while (true)
        {
            smaller = smaller with { Size = smaller.Size * 0.94f };
            var made = TextLayout.Make(text, smaller, wraps ? area.Width : float.PositiveInfinity, isRich, mostLines);
            if ((made.Width <= area.Width && made.Height <= area.Height) || smaller.Size < 8)
                return made;
        }
    }

    TextLayout Shortened(Area area)
    {
        var plain = isRich ? Markup.Strip(text) : text;
        int fits = 0, tooLong = plain.Length;
        var best = TextLayout.Make("…", style, float.PositiveInfinity, rich: false);
        while (fits < tooLong)
        {
            var middle = (fits + tooLong + 1) / 2;
            var made = TextLayout.Make(string.Concat(plain.AsSpan(0, middle).TrimEnd(), "…"), style, wraps ? area.Width : float.PositiveInfinity, rich: false);
            if (made.Width <= area.Width && made.Height <= Math.Max(area.Height, style.Size * style.LineHeight) && made.LineCount <= mostLines)
                (fits, best) = (middle, made);
            else
                tooLong = middle - 1;
        }
        return best;
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        layout = onOneLine = null;
        wrapped = null;
        image = null;
        if (HasOwner)
            Owner.Element?.RequestLayout();
    }

    static SKColor ToSkia(Rgba color) => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
}
