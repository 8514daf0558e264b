using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>
/// A text. It is drawn once at the size at which it shows, and anew only when text, look or scale change.
/// Rich text is read by <see cref="Markup"/>; <see cref="Visual.Tint"/> is its colour.
/// </summary>
public sealed partial class Label : Visual, IMeasured, ITouchReceiver
{
    static readonly TextStyle plainStyle = new(Font.Regular, 18);
    string text = "";

    /// <summary>Raised with the link whose words were tapped.</summary>
    public event Action<TextLink>? LinkTapped;

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            text = value;
            ForgetLayout();
            if (!HasOwner)
                return;
            AskForRoom();
            Host.Current.HasNewPictures = true;
        }
    }

    public TextStyle Style { get; set => Change(ref field, value); } = plainStyle;
    public TextAlign Align { get; set => Change(ref field, value); }

    /// <summary>Where the lines stand in a higher element: 0 at its foot, 1 at its head.</summary>
    public float VerticalAlign { get; set; } = 0.5f;
    public TextOverflow Overflow { get; set => Change(ref field, value); }
    public bool Wraps { get; set => Change(ref field, value); } = true;

    /// <summary>Whether lines become of like length, so that no last word stands alone. For the few words that fill a screen.</summary>
    public bool IsBalanced { get; set => Change(ref field, value); }

    /// <summary>Whether tags are read. Switch it off for what players typed, or pass that through <see cref="Markup.Escape"/>.</summary>
    public bool IsRich { get; set => Change(ref field, value); } = true;
    public int MostLines { get; set => Change(ref field, value); } = int.MaxValue;

    /// <summary>The colour of a soft edge below the letters.</summary>
    public Rgba? Shadow { get; set => ChangeLook(ref field, value); }

    /// <summary>The colour of a line around the letters, for texts on an unquiet ground.</summary>
    public Rgba? Outline { get; set => ChangeLook(ref field, value); }

    /// <summary>The colour of a light that shines out of the letters and tints their feet, for the one word that fills a screen.</summary>
    public Rgba? Glow { get; set => ChangeLook(ref field, value); }

    /// <summary>How many characters the text has without its tags.</summary>
    public int Length => Runs[^1].End;

    /// <summary>The titles beside this one.</summary>
    internal EvenTitles? Peers { get; set; }

    public float MinWidth => 0;
    public float PreferredWidth => Whole(Lay(float.PositiveInfinity).Width);
    public float PreferredHeight(float width) => Whole(Lay(Wraps ? width : float.PositiveInfinity).Height);

    /// <summary>What the letters cover, relative to the element's pivot.</summary>
    public Area Written
    {
        get
        {
            var area = Owner.Element!.Area;
            var shown = Fit(area);
            var corner = Corner(area, shown);
            return new Area(corner.X, corner.Y - shown.Height, shown.Width, shown.Height);
        }
    }

    /// <summary>The link whose words stand at a place of the screen.</summary>
    public TextLink? LinkAt(Vector2 screenPoint)
    {
        var shown = Fit(Owner.Element!.Area);
        var character = shown.CharacterAt(ToLines(screenPoint, shown), Align);
        return character < 0 ? null : shown.LinkAt(character);
    }

    /// <summary>How far from the element's left edge the caret stands before a character.</summary>
    public float CaretAt(int index)
    {
        var area = Owner.Element!.Area;
        var shown = Fit(area);
        return Corner(area, shown).X - area.X + shown.CaretAt(index, Align).Top.X;
    }

    /// <summary>The character before which a caret stands that is put to a place of the screen.</summary>
    public int CaretIndexAt(Vector2 screenPoint)
    {
        var shown = Fit(Owner.Element!.Area);
        return Math.Min(text.Length, shown.CaretIndexAt(ToLines(screenPoint, shown), Align));
    }

    bool ITouchReceiver.AcceptsTouches => LinkTapped is not null && IsRich && text.Contains('[') && Runs.Exists(static run => run.Link is not null);

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        if (isClick && LinkAt(touch.Position) is { } link)
            LinkTapped?.Invoke(link);
    }

    protected internal override void Paint(Painter painter, Area area)
    {
        if (text.Length == 0)
            return;
        var shown = Fit(area);
        var decor = new TextDecor(Shadow, Outline, Glow, Style.Size);
        // One colour is given while drawing, so that a text may change it at no cost. Several belong to the picture.
        var isColored = shown.HasColors || !decor.IsNone;
        var ink = isColored ? Tint.WithAlpha(1).ToSkia() : SKColors.White;
        if (image is null || isImageStale || ink != drawnInk)
            (image ??= new TextImage()).Show(shown, Align, new TextInk(ink), decor);
        (isImageStale, drawnInk) = (false, ink);
        var corner = Corner(area, shown);
        var target = new Area(corner.X - image.Margin, corner.Y - image.Height + image.Margin, image.Width, image.Height);
        painter.Crisp(image, target, isColored ? Rgba.White.WithAlpha(Tint.A) : Tint);
    }

    /// <summary>The upper left corner of the lines.</summary>
    Vector2 Corner(Area area, TextLayout shown) => new(
        area.X + (Align switch
        {
            TextAlign.Center => (area.Width - shown.Width) / 2,
            TextAlign.Right => area.Width - shown.Width,
            _ => 0,
        }),
        area.Y + shown.Height + ((area.Height - shown.Height) * VerticalAlign));

    Vector2 ToLines(Vector2 screenPoint, TextLayout shown)
    {
        var at = Owner.Element!.ToLocal(screenPoint);
        var corner = Corner(Owner.Element.Area, shown);
        return new Vector2(at.X - corner.X, corner.Y - at.Y);
    }
}
