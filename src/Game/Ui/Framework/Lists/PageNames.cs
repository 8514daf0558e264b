namespace Quarvel.Corvane.Interface;

/// <summary>The pages of a view by name, where a mere mark would hide what waits on them. A tap goes to its page.</summary>
public sealed class PageNames : Component
{
    const float LineHeight = 4;
    readonly List<(Label Name, Picture Line)> marks = [];

    public required PagedView View { get; init; }
    public required IReadOnlyList<string> Names { get; init; }

    protected override void Created()
    {
        Owner.Add(new Row { Spacing = Names.Count > 3 ? Look.Margin : 2 * Look.Margin, Align = new(0.5f) });
        for (var page = 1; page <= Names.Count; page++)
            marks.Add(Make(page));
        View.Moved += Follow;
        Follow(View.Position);
    }

    protected override void Destroyed() => View.Moved -= Follow;

    (Label Name, Picture Line) Make(int page)
    {
        var name = Kit.Caption(Owner, text: Names[page - 1], align: TextAlign.Center, name: $"Page{page}");
        (name.Style, name.Wraps, name.TakesTouches, name.Overflow) = (Look.Caption with { Size = 18 }, false, true, TextOverflow.Shrink);
        name.Owner.Add(new Button()).Clicked += () => View.Show(page);
        var line = Kit.Box(name.Owner, "Line").Add(new Picture { Tint = Look.Action });
        line.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 8), new(0, LineHeight));
        return (name, line);
    }

    void Follow(float position)
    {
        for (var i = 0; i < marks.Count; i++)
        {
            var near = Math.Clamp(1 - Math.Abs(position - i - 1), 0, 1);
            marks[i].Name.Tint = Rgba.Lerp(Look.Quiet, Look.Text, near);
            marks[i].Line.Tint = Look.Action.WithAlpha(near);
        }
    }
}
