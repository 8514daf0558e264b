using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// The entries of a list, of which only those in view cost anything: each is made when it first comes into view, and rests while it is
/// out of it. It arranges the content of a scroll view.
/// </summary>
public sealed class RowList : Arranger
{
    /// <summary>The height of a row that has not been made and does not say how high it is.</summary>
    const float Guess = 60;

    /// <summary>How far beyond the window rows are ready. The content may move by a part of it before others are looked for.</summary>
    const float Ahead = 48;
    const float Slack = 32;
    readonly List<Entry> entries = [];
    float lookedAt;
    int made;

    /// <summary>Whether entries have gone, so that the list may end above the place to which it had been moved.</summary>
    bool hasLost;
    int? wanted;

    public required ScrollView View { get; init; }
    public float Spacing { get; init; }

    /// <summary>The least width of an entry: as many as fit stand beside each other. 0 gives each a row of its own.</summary>
    public float CellWidth { get; set; }
    public int Count => entries.Count;

    /// <summary>Whether the last entry is in view or nearly so, as where somebody follows a talk.</summary>
    public bool IsAtEnd
    {
        get
        {
            Canvas.LayOutAll();
            return Owner.Element!.Height - Owner.Element.Position.Y - View.Owner.Element!.Height < Ahead;
        }
    }

    /// <summary>
    /// Adds an entry at the end. Without a height it is as high as its content. A wide one, such as a heading, has its row for itself.
    /// </summary>
    public void Add(Action<SceneObject> build, float? height = null, bool isWide = false)
    {
        entries.Add(new Entry(made++, build, height, isWide));
        Owner.Element!.RequestLayout();
    }

    public void Clear()
    {
        foreach (var entry in entries)
            entry.Row.Alive()?.Destroy();
        entries.Clear();
        (hasLost, made) = (true, 0);
        Owner.Element!.RequestLayout();
    }

    /// <summary>Lets one entry go. What is read stays where it is.</summary>
    public void RemoveAt(int index)
    {
        entries[index].Row.Alive()?.Destroy();
        entries.RemoveAt(index);
        hasLost = true;
        Owner.Element!.RequestLayout();
    }

    /// <summary>Brings an entry into the middle, as far as the content reaches, and makes it if it was never seen.</summary>
    public SceneObject ShowRow(int index)
    {
        // Heights were guessed on the way there; the second time they are known.
        for (var i = 0; i < 2; i++)
        {
            Canvas.LayOutAll();
            var (entry, window) = (entries[index], View.Owner.Element!.Height);
            var room = Owner.Element!.Height - window;
            View.NormalizedPosition = new Vector2(0, room <= 0 ? 1 : 1 - Math.Clamp((entry.Top + (entry.Height / 2) - (window / 2)) / room, 0, 1));
            Canvas.LayOutAll();
        }
        return entries[index].Row!;
    }

    /// <summary>Brings an entry into the middle as soon as the list shows.</summary>
    public void Begin(int index)
    {
        wanted = index;
        Owner.Element!.RequestLayout();
    }

    /// <summary>The height of all entries at this width, as far as it is known before they are made.</summary>
    public float PreferredHeight(float width) => Stack(ColumnsAt(width));

    protected override void Created() => View.Scrolled += Follow;
    protected override void Destroyed() => View.Scrolled -= Follow;

    void Follow()
    {
        if (MathF.Abs(Owner.Element!.Position.Y - lookedAt) > Slack)
            Owner.Element.RequestLayout();
    }

    protected internal override void Arrange(Element element)
    {
        var columns = ColumnsAt(element.Width);
        var width = (element.Width - (Spacing * (columns - 1))) / columns;
        // What is read stays where it is when rows above it turn out higher than guessed.
        var held = entries.Find(entry => entry.Top + entry.Height > element.Position.Y);
        do
        {
            var before = held?.Top ?? 0;
            element.Height = Stack(columns);
            if (held is not null)
                element.Position += new Vector2(0, held.Top - before);
            if (hasLost)
                element.Position = element.Position with { Y = Within(element, element.Position.Y) };
            if (wanted is { } index && index < entries.Count)
                element.Position = element.Position with
                {
                    Y = Within(element, entries[index].Top + ((entries[index].Height - View.Owner.Element!.Height) / 2)),
                };
        }
        while (Wake(element, width));
        (hasLost, wanted, lookedAt) = (false, null, element.Position.Y);
        foreach (var entry in entries)
        {
            if (entry.Row.Alive() is { Active: true } row)
                row.Element!.PutInto(new Area(
                    entry.Column * (width + Spacing), element.Height - entry.Top - entry.Height, entry.IsWide ? element.Width : width, entry.Height));
        }
    }

    int ColumnsAt(float width) => CellWidth <= 0 ? 1 : Math.Max(1, (int)((width + Spacing) / (CellWidth + Spacing)));

    float Within(Element element, float y) => Math.Clamp(y, 0, Math.Max(0, element.Height - View.Owner.Element!.Height));

    /// <summary>Gives each entry its place from the top, and returns the height of all.</summary>
    float Stack(int columns)
    {
        float top = 0, height = 0;
        var column = 0;
        foreach (var entry in entries)
        {
            if (column > 0 && (column == columns || entry.IsWide))
            {
                top += height + Spacing;
                (column, height) = (0, 0);
            }
            (entry.Top, entry.Column) = (top, column);
            height = Math.Max(height, entry.Height);
            column = entry.IsWide ? columns : column + 1;
        }
        return top + height;
    }

    /// <summary>Makes what has come into view and lets the others rest; true when an entry is not as high as it was taken for.</summary>
    bool Wake(Element element, float width)
    {
        var (top, foot) = (element.Position.Y - Ahead, element.Position.Y + View.Owner.Element!.Height + Ahead);
        var isOther = false;
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            var isInView = entry.Top < foot && entry.Top + entry.Height > top;
            if (isInView && entry.Row is null)
                Make(entry);
            if (entry.Row.Alive() is not { } row)
                continue;
            row.Active = isInView;
            if (!isInView)
                continue;
            row.Element!.Told ??= new Wishes();
            if (entry.Fixed is not null)
                continue;
            var height = Measure.PreferredHeight(row.Element, entry.IsWide ? element.Width : width);
            isOther |= height != entry.Height;
            entry.Height = height;
        }
        return isOther;
    }

    void Make(Entry entry)
    {
        var row = entry.Row = new SceneObject($"Row{entry.Number}", Owner);
        row.Add(new Element());
        try
        {
            entry.Build(row);
            if (entry.Fixed is null && row.Element!.Arranger is null)
                row.Add(new Column()); // which knows how high its parts want to be
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"{row.Path} could not be made", exception);
        }
    }

    sealed class Entry(int number, Action<SceneObject> build, float? height, bool isWide)
    {
        public int Number => number;
        public Action<SceneObject> Build => build;
        public float? Fixed => height;
        public bool IsWide => isWide;
        public float Height { get; set; } = height ?? Guess;
        public float Top { get; set; }
        public int Column { get; set; }
        public SceneObject? Row { get; set; }
    }
}
