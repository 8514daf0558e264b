/*
 * Builds the parts that are pressed: text buttons, square sign buttons, large menu buttons and
 * tabs. A builder makes a holder under the parent, fills it with child boxes for surface, frame,
 * sign and words, then hands those pieces to a button component on the holder and hooks up the
 * caller's action. The text buttons all go through TextButton, which reads the parent's layout
 * once, while building, so a row or grid must have its layout before buttons are put into it.
 * Titles of neighbours meet in one EvenTitles component on their common parent.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

public static partial class Kit
{
    /// <summary>
    /// Text buttons inset their titles by three quarters of this, 12, but count the whole 16 when
    /// they report to EvenTitles; the text field insets its window by all of it. A change here
    /// moves all of these.
    /// </summary>
    internal const float TitleMargin = 16;

    /// <summary>The one thing that the screen is there for.</summary>
    public static NormalButton PrimaryButton(
        SceneObject parent, string? term = null, Action? clicked = null, string? text = null, Icon? icon = null, string? name = null) =>
        TextButton(parent, ButtonKind.Action, Look.PrimaryHeight, term, clicked, text, icon, name);

    /// <summary>Starts a battle.</summary>
    public static NormalButton GoButton(
        SceneObject parent, string? term = null, Action? clicked = null, string? text = null, Icon? icon = null, string? name = null) =>
        TextButton(parent, ButtonKind.Go, Look.PrimaryHeight, term, clicked, text, icon, name);

    /// <summary>
    /// At this height TextButton picks the Look.Control style, as Look.Primary is kept for buttons
    /// higher than Look.ButtonHeight.
    /// </summary>
    public static NormalButton SecondaryButton(
        SceneObject parent, string? term = null, Action? clicked = null, string? text = null, Icon? icon = null, string? name = null) =>
        TextButton(parent, ButtonKind.Steel, Look.ButtonHeight, term, clicked, text, icon, name);

    /// <summary>One of several options; <see cref="NormalButton.SetToggleButton"/> tells which is chosen.</summary>
    public static NormalButton OptionButton(
        SceneObject parent, string? term = null, Action? clicked = null, string? text = null, bool isChosen = false, string? name = null)
    {
        var button = TextButton(parent, ButtonKind.Option, Look.ButtonHeight, term, clicked, text, null, name);
        button.SetToggleButton(isChosen);
        return button;
    }

    /// <summary>A small button with a sign.</summary>
    public static SmallSquareButton SquareButton(SceneObject parent, Icon icon, Action? clicked = null, string? name = null)
    {
        var holder = Box(parent, name ?? icon.ToString(), Look.ButtonHeight, Look.TouchHeight);
        // The initializer runs from left to right, so the background box is made first, then the
        // frame, then the sign; later siblings lie above earlier ones.
        var button = holder.Add(new SmallSquareButton
        {
            ImageBackground = Surface(holder, ButtonKind.Steel), ImageFrame = Frame(holder), ImageIcon = Sign(holder, icon, Look.IconSize),
        });
        // Adding a null action changes nothing, so a button without one needs no check.
        button.Clicked += clicked;
        return button;
    }

    /// <summary>A big button of a menu, with a sign and a line about what waits behind it. It slides with its panel.</summary>
    public static LargeButton LargeButton(
        SceneObject parent, string term, Action? clicked = null, string? note = null, Icon? icon = null, string? name = null)
    {
        var holder = Box(parent, NameOf(name, term, "Button"), height: 84);
        var background = Surface(holder, ButtonKind.Steel);
        var frame = Frame(holder);
        var texts = Column(holder, "Texts", 0);
        // With a sign the words start at 76: the sign is 36 wide around x = 40 and so ends at 58,
        // which leaves 18 between them.
        texts.Element!.Fill(icon is null ? Look.Margin : 76, 10, Look.Margin, 10);
        texts.Get<Column>()!.Align = new Vector2(0, 0.5f);
        Subtitle(texts, term);
        if (note is not null)
            Note(texts, note);
        var button = holder.Add(new LargeButton { ImageBackground = background, ImageFrame = frame });
        if (icon is { } sign)
            Sign(holder, sign, 36).Owner.Element!.Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), middle, new Vector2(40, 0), new Vector2(36));
        button.Clicked += clicked;
        return button;
    }

    /// <summary>Headings side by side, each with a pane that it opens: Tabs(screen).Add("Windows/Game", BuildGame).</summary>
    public static TabView Tabs(SceneObject parent, string name = "Tabs")
    {
        // The share lets the tabs take the height left in the parent's column, and the panes below
        // take what the headings leave of it.
        var holder = Column(parent, name, Look.Margin).Sized(share: 1);
        var headings = Row(holder, "Headings", spacing: 0);
        var panes = Column(holder, "Panes").Sized(share: 1);
        return holder.Add(new TabView { Headings = headings, Panes = panes });
    }

    /// <summary>A heading by itself; <see cref="Tabs"/> puts several together.</summary>
    public static NormalToggleButton Tab(SceneObject parent, string term, Action? clicked = null, string? name = null)
    {
        var holder = Box(parent, NameOf(name, term, "Tab"));
        // A preferred width of 0 with equal flexible shares makes headings equally wide, however
        // long their words are.
        holder.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1, PreferredHeight = Look.TouchHeight, MinHeight = Look.TouchHeight });
        // Both looks carry the same words in the same place, and the toggle button gets one for
        // each state.
        var on = Side(Look.Text, Look.Action, 3);
        var off = Side(Look.Quiet, Look.Line.WithAlpha(0.6f), 2);
        var button = holder.Add(new NormalToggleButton { ImageOn = on, ImageOff = off, IsMemberOfToggleGroup = true });
        button.Clicked += clicked;
        return button;

        Label Side(Rgba color, Rgba line, float thickness)
        {
            var label = Write(holder, Look.Subtitle with { Size = 20 }, color, term, null, TextAlign.Center, "Title", TextOverflow.Shrink);
            label.Wraps = false;
            // Long words of two headings must not run together.
            const float gap = 3;
            label.Owner.Element!.Fill(gap, 0, gap, 0);
            var strip = Box(label.Owner, "Line");
            strip.Element!.Place(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), Vector2.Zero, new Vector2(2 * gap, thickness));
            strip.Add(new Picture { Tint = line });
            parent.GetOrAdd<EvenTitles>().Add(label, holder.Element!, TitleMargin);
            return label;
        }
    }

    /// <summary>
    /// A given text wins over the term, which Write looks up only when text is null.
    /// </summary>
    static NormalButton TextButton(
        SceneObject parent, ButtonKind kind, float height, string? term, Action? clicked, string? text, Icon? icon, string? name)
    {
        var holder = Box(parent, NameOf(name, term, "Button"));
        // In a layout the button gets wishes that the layout weighs; elsewhere it stands in the
        // middle of its parent at a fixed width of 240.
        if (IsArranged(parent))
        {
            // Buttons beside each other are of one size.
            if (parent.Get<Row>() is { On: true })
                height = Look.ButtonHeight;
            holder.Add(new LayoutItem
            {
                PreferredWidth = 120, MinWidth = 60, FlexibleWidth = 1, PreferredHeight = height, MinHeight = Look.TouchHeight,
            });
        }
        else
            holder.Element!.Place(middle, middle, middle, Vector2.Zero, new Vector2(240, height));
        var background = Surface(holder, kind);
        var frame = Frame(holder);
        // The height may have been lowered above, so a primary button in an active row also gets
        // the smaller Look.Control style.
        var title = Write(
            holder, height > Look.ButtonHeight ? Look.Primary : Look.Control, Look.Text, term, text, TextAlign.Center, "Title", TextOverflow.Shrink);
        (title.Wraps, title.Shadow) = (false, Rgba.Black.WithAlpha(0.35f));
        // Long words may come nearer to the edge before their letters shrink.
        var left = icon is null ? TitleMargin * 0.75f : 54;
        title.Owner.Element!.Fill(left, 6, TitleMargin * 0.75f, 6);
        // Unlike the height rule, this also counts a row that is switched off, such as the one
        // Panes holds until the screen is wide. Without a sign the margin reported is 12 + 16 =
        // 28, with one 54 + 16 = 70.
        if (parent.Get<Row>() is not null || parent.Get<GridLayout>() is not null)
            parent.GetOrAdd<EvenTitles>().Add(title, holder.Element!, left + TitleMargin);
        Picture? sign = null;
        if (icon is { } shown)
        {
            sign = Sign(holder, shown, 28);
            // Centred at x = 34 and 28 wide, the sign spans 20 to 48, which leaves 6 before the
            // title at 54.
            sign.Owner.Element!.Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), middle, new Vector2(34, 0), new Vector2(28));
        }
        holder.Add(new ElementGroup());
        var button = holder.Add(new NormalButton { ImageBackground = background, ImageFrame = frame, ImageIcon = sign, Title = title, Kind = kind });
        button.Clicked += clicked;
        return button;
    }

    static Plate Surface(SceneObject holder, ButtonKind kind) =>
        Box(holder, "Background").Add(new Plate { Image = Plates.Button(kind), Reach = Plates.Shadow });

    static Plate Frame(SceneObject holder) => Box(holder, "Frame").Add(new Plate { Image = Plates.Frame });

    /// <summary>
    /// The image is requested at the size of its box. No tint is set here; the public overload
    /// calls this one and then colours the result.
    /// </summary>
    static Picture Sign(SceneObject holder, Icon icon, float size) =>
        Box(holder, "Icon", size, size).Add(new Picture { Image = Icons.Get(icon, size), Mode = PictureMode.Fitted });
}
