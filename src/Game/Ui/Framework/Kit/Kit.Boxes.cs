using System.Numerics;

namespace Quarvel.Corvane.Interface;

public static partial class Kit
{
    /// <summary>The deep water behind a screen.</summary>
    /// <param name="isSoonGone">Whether what lies behind is about to show, and had better be drawn meanwhile.</param>
    public static Picture Backdrop(SceneObject parent, bool isSoonGone = false)
    {
        var backdrop = Box(parent, "Backdrop").Add(new Picture { Image = Plates.Backdrop, Mode = PictureMode.Covering, TakesTouches = true });
        if (!isSoonGone)
            backdrop.Owner.Add(new Curtain());
        return backdrop;
    }

    /// <summary>A panel that stacks what is put into it. Without a height it is as high as its content.</summary>
    public static SceneObject Card(SceneObject parent, float? width = null, float? height = null, string name = "Card")
    {
        var card = Box(parent, name, width, height);
        card.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        card.Add(new Column { Padding = Look.CardPadding, Spacing = Look.Gap });
        if (height is null && !IsArranged(parent))
            FitHeight(card);
        return card;
    }

    /// <summary>Makes a card of an entry of <see cref="Rows"/>, whose parts stand side by side.</summary>
    public static void DressEntry(SceneObject entry)
    {
        entry.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        entry.Add(new Row { Padding = new Vector4(16, 8, 8, 8), Spacing = Look.Gap, Stretches = false, Align = new Vector2(0, 0.5f) });
    }

    /// <summary>The surface of a card; what is put onto it finds its own place.</summary>
    public static SceneObject Tray(SceneObject parent, float? width = null, float? height = null, string name = "Tray")
    {
        var tray = Box(parent, name, width, height);
        tray.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        return tray;
    }

    /// <summary>Marks a card as the chosen one of several.</summary>
    public static void Choose(SceneObject card, bool isChosen)
    {
        if (card.Get<Plate>() is { } plate)
            plate.Image = isChosen ? Plates.CardChosen : Plates.Card;
    }

    /// <summary>A sunken field for what is shown rather than pressed.</summary>
    public static SceneObject Hollow(SceneObject parent, float? width = null, float? height = null, string name = "Hollow")
    {
        var hollow = Box(parent, name, width, height);
        hollow.Add(new Plate { Image = Plates.Hollow });
        return hollow;
    }

    /// <summary>Parts side by side, in the middle of its height.</summary>
    public static SceneObject Row(SceneObject parent, string name = "Row", float? height = null, float spacing = Look.Gap)
    {
        var row = Box(parent, name, height: height);
        row.Add(new Row { Spacing = spacing, Stretches = false, Align = new Vector2(0, 0.5f) });
        return row;
    }

    /// <summary>Parts one below the other.</summary>
    public static SceneObject Column(SceneObject parent, string name = "Column", float spacing = Look.Gap)
    {
        var column = Box(parent, name);
        column.Add(new Column { Spacing = spacing });
        return column;
    }

    /// <summary>Cells of one size that fill their rows.</summary>
    public static SceneObject Grid(SceneObject parent, int columns, float cellHeight, string name = "Grid")
    {
        var grid = Box(parent, name);
        grid.Add(new GridLayout { Columns = columns, CellSize = new Vector2(100, cellHeight), Spacing = new Vector2(Look.Gap), Fills = true });
        return grid;
    }

    /// <summary>Takes the room that is left in a row or a column.</summary>
    public static SceneObject Space(SceneObject parent, float share = 1) => Box(parent, "Space").Sized(0, 0, share);

    /// <summary>A thin line between entries.</summary>
    public static Picture Rule(SceneObject parent) => Box(parent, "Rule", height: 1).Add(new Picture { Tint = Look.Line.WithAlpha(0.6f) });

    /// <summary>
    /// Two or more panes that stand below each other on a high screen and side by side on a wide one. On a wide one they share the
    /// width evenly, on a high one each is as high as it wants, and those with a share take what is left.
    /// </summary>
    public static SceneObject Panes(SceneObject parent, string name = "Panes")
    {
        var panes = Box(parent, name);
        var column = panes.Add(new Column { Spacing = Look.Margin });
        var row = panes.Add(new Row { Spacing = Look.Margin, On = false });
        panes.Add(new TwoLayouts { Portrait = () => Turn(false), Landscape = () => Turn(true) });
        return panes;

        void Turn(bool isWide) => (column.On, row.On) = isWide ? (false, true) : (true, false);
    }

    /// <summary>One of the <see cref="Panes"/>.</summary>
    public static SceneObject Pane(SceneObject panes, string name = "Pane", float spacing = Look.Gap)
    {
        var pane = Column(panes, name, spacing);
        pane.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
        return pane;
    }

    /// <summary>
    /// The frame of a full screen: water behind, a margin around, a header with the way back, and below it whatever is added.
    /// </summary>
    public static SceneObject Screen(SceneObject parent, string term, Action? back = null)
    {
        Backdrop(parent);
        var screen = Box(parent, "Screen");
        screen.Add(new Column { Padding = Look.CardPadding, Spacing = Look.Margin });
        Header(screen, term, back);
        return screen;
    }

    /// <summary>The name of the screen with the way back; further buttons may be added at its right.</summary>
    public static SceneObject Header(SceneObject parent, string term, Action? back = null)
    {
        var header = Row(parent, "Header", Look.ButtonHeight, Look.Margin);
        if (back is not null)
            SquareButton(header, Icon.Back, back);
        Headline(header, term).Sized(share: 1);
        return header;
    }

    /// <summary>What scrolls when it is higher than its place, such as a long text or some cards. They are added to its content.</summary>
    public static ScrollView List(SceneObject parent, string name = "List", float spacing = Look.Gap)
    {
        var view = Scrolling(parent, name);
        view.Content!.Owner.Add(new Column { Spacing = spacing, Padding = new Vector4(2, 2, 8, 2) }); // beside the mark
        FitHeight(view.Content.Owner);
        return view;
    }

    /// <summary>Parts side by side that a finger or the wheel moves when there are too many. They are added to its content.</summary>
    public static ScrollView Strip(SceneObject parent, string name = "Strip", float spacing = Look.Margin)
    {
        var view = Scrolling(parent, name);
        (view.IsHorizontal, view.IsVertical) = (true, false);
        view.Content!.Place(Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f), Vector2.Zero, Vector2.Zero);
        view.Content.Owner.Add(new Row { Spacing = spacing });
        view.Content.Owner.Add(new SizeFitter { FitsWidth = true, FitsHeight = false });
        return view;
    }

    /// <summary>
    /// A list of entries, such as players: <see cref="Add{T}"/> says how each is made. Of hundreds only those in view cost anything. With a
    /// least width they stand beside each other, as many as fit.
    /// </summary>
    public static RowList Rows(SceneObject parent, string name = "List", float spacing = 6, float cellWidth = 0)
    {
        var view = Scrolling(parent, name);
        // The mark of the scroll view stands beside the entries.
        view.Content!.Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), new Vector2(-4, 0), new Vector2(-8, 0));
        return view.Content!.Owner.Add(new RowList { View = view, Spacing = spacing, CellWidth = cellWidth });
    }

    /// <summary>Adds an entry for each item. Without a height each is as high as its content.</summary>
    public static void Add<T>(this RowList rows, IEnumerable<T> items, Action<SceneObject, T> build, float? height = null)
    {
        foreach (var item in items)
            rows.Add(row => build(row, item), height);
    }

    static ScrollView Scrolling(SceneObject parent, string name)
    {
        var window = Box(parent, name);
        window.Add(new LayoutItem { PreferredHeight = 0, FlexibleHeight = 1, FlexibleWidth = 1 });
        // The window itself takes the finger between the rows.
        window.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        var content = Box(window, "Content");
        content.Element!.Place(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), Vector2.Zero, Vector2.Zero);
        var view = window.Add(new ScrollView { Content = content.Element });
        Box(window, "Mark").Add(new ScrollMark { View = view, Tint = Look.Steel.WithAlpha(0.8f) });
        return view;
    }

    /// <summary>
    /// Pages side by side that a finger turns. Each is a child of the view's content; a width below the view's own lets the neighbours look
    /// in.
    /// </summary>
    public static PagedView Pages(SceneObject parent, float pageWidth = 0, string name = "Pages")
    {
        var window = Box(parent, name);
        window.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        return window.Add(new PagedView { Content = Box(window, "Content").Element, PageWidth = pageWidth });
    }

    /// <summary>Shows which of the pages one sees.</summary>
    public static PageDots Dots(SceneObject parent, PagedView view, string name = "Dots") =>
        Box(parent, name, height: Look.TouchHeight).Add(new PageDots { View = view });

    static void FitHeight(SceneObject part) => part.Add(new SizeFitter());
}
