/*
 * Created builds a centred row with one tappable name and underline per page, then listens to the
 * view. From there two paths share the marks: Follow recolours them when the view reports a move,
 * while LateFrame places the row and fades its ends from the measured widths. View positions count
 * from 1, list indices from 0.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>
/// The pages of a view by name, where a mere mark would hide what waits on them. A tap goes to its page. Where not all have room, the names
/// move with the pages, and none is cut off.
/// </summary>
public sealed class PageNames : Component
{
    const float LineHeight = 4;

    /// <summary>More names than these stand closer.</summary>
    const int MostLarge = 4;

    /// <summary>The way on which a name comes into view.</summary>
    const float Shore = 24;
    SceneObject row = null!;
    readonly List<(Label Name, Picture Line)> marks = [];

    public required PagedView View { get; init; }
    public required IReadOnlyList<string> Names { get; init; }

    protected override void Created()
    {
        row = Kit.Box(Owner, "Names");
        row.Element!.Place(new(0.5f, 0), new(0.5f, 1), new(0.5f), default, default);
        row.Add(new Row { Spacing = Names.Count switch { > MostLarge => Look.Gap, > 3 => Look.Margin, _ => 2 * Look.Margin }, Align = new(0.5f) });
        row.Add(new SizeFitter { FitsWidth = true, FitsHeight = false });
        for (var page = 1; page <= Names.Count; page++)
            marks.Add(Make(page));
        // Moved reports only later changes, so the first state is set by hand, once the marks
        // exist.
        View.Moved += Follow;
        Follow(View.Position);
    }

    protected override void Destroyed() => View.Moved -= Follow;

    (Label Name, Picture Line) Make(int page)
    {
        var name = Kit.Caption(row, text: Names[page - 1], align: TextAlign.Center, name: $"Page{page}");
        (name.Style, name.Wraps, name.TakesTouches) = (Look.Caption with { Size = Names.Count > MostLarge ? 16 : 18 }, false, true);
        name.Owner.Add(new ElementGroup());
        name.Owner.Add(new Button()).Clicked += () => View.Show(page);
        var line = Kit.Box(name.Owner, "Line").Add(new Picture { Tint = Look.Action });
        line.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 8), new(0, LineHeight));
        return (name, line);
    }

    protected override void LateFrame()
    {
        var (room, width) = (Owner.Element!.Width, row.Element!.Width);
        // The extra Shore lets an end name stop fully visible: a width of 400 in a room of 300
        // gives 50 + 24 = 74 either way.
        var most = width > room ? ((width - room) / 2) + Shore : 0;
        var (page, way) = ((int)Math.Clamp(View.Position - 1, 0, marks.Count - 1), View.Position % 1);
        // Position 2.25 lies a quarter of the way from the second name's middle to the third's.
        var middle = float.Lerp(MiddleOf(page), MiddleOf(Math.Min(page + 1, marks.Count - 1)), way);
        var x = Math.Clamp(-middle, -most, most);
        row.Element.Position = new(x, 0);
        for (var i = 0; i < marks.Count; i++)
        {
            var name = marks[i].Name.Owner;
            // Space left between the name's outer edge and the room's: at 0 or less the name is
            // invisible, from Shore on opaque.
            var inside = (room / 2) - Math.Abs(x + MiddleOf(i)) - (name.Element!.Width / 2);
            name.Get<ElementGroup>()!.Opacity = most > 0 ? Math.Clamp(inside / Shore, 0, 1) : 1;
        }

        float MiddleOf(int mark) => marks[mark].Name.Owner.Pose.Position.X;
    }

    void Follow(float position)
    {
        for (var i = 0; i < marks.Count; i++)
        {
            // At position 2.25 the second mark gets 0.75, the third 0.25, others 0.
            var near = Math.Clamp(1 - Math.Abs(position - i - 1), 0, 1);
            marks[i].Name.Tint = Rgba.Lerp(Look.Quiet, Look.Text, near);
            marks[i].Line.Tint = Look.Action.WithAlpha(near);
        }
    }
}
