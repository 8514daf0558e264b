namespace Quarvel.Corvane.Interface;

public static partial class Kit
{
    /// <summary>The name of a screen or of a window.</summary>
    public static Label Headline(
        SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Title, Look.Text, term, text, align, name ?? "Headline", TextOverflow.Shrink);

    /// <summary>The name of what stands below or beside it, such as a rule or a ship.</summary>
    public static Label Subtitle(
        SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Subtitle, Look.Text, term, text, align, name ?? "Subtitle", TextOverflow.Shrink);

    /// <summary>A small heading in capitals.</summary>
    public static Label Caption(
        SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Caption, Look.Foam, term, text, align, name ?? "Caption", TextOverflow.Ellipsis);

    /// <summary>Running text.</summary>
    public static Label Text(SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Body, Look.Quiet, term, text, align, name ?? "Text", TextOverflow.Visible);

    /// <summary>The name of a setting or of an entry, in the size of running text but brighter.</summary>
    public static Label Entry(SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Body, Look.Text, term, text, align, name ?? "Entry", TextOverflow.Shrink);

    /// <summary>Small print.</summary>
    public static Label Note(SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Note, Look.Quiet, term, text, align, name ?? "Note", TextOverflow.Visible);

    public static Label Figure(SceneObject parent, string text = "", TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.Figure, Look.Text, null, text, align, name ?? "Figure", TextOverflow.Shrink);

    /// <summary>The one figure that the screen is about.</summary>
    public static Label BigFigure(SceneObject parent, string text = "", TextAlign align = TextAlign.Left, string? name = null) =>
        Write(parent, Look.BigFigure, Look.Gold, null, text, align, name ?? "Figure", TextOverflow.Shrink);

    /// <summary>A word over the whole screen, such as the outcome of a battle.</summary>
    public static Label Display(SceneObject parent, string? term = null, string? text = null, TextAlign align = TextAlign.Center, string? name = null)
    {
        var label = Write(parent, Look.Display, Look.Text, term, text, align, name ?? "Display", TextOverflow.Shrink);
        label.Shadow = Look.Ink;
        return label;
    }

    /// <summary>What a player typed, such as his name: it shows as it is and never acts as markup.</summary>
    public static Label Typed(SceneObject parent, string text = "", TextAlign align = TextAlign.Left, string? name = null)
    {
        var label = Write(parent, Look.Subtitle, Look.Text, null, text, align, name ?? "Name", TextOverflow.Ellipsis);
        (label.IsRich, label.Wraps) = (false, false);
        return label;
    }

    static Label Write(
        SceneObject parent, TextStyle style, Rgba color, string? term, string? text, TextAlign align, string name, TextOverflow overflow)
    {
        var holder = Box(parent, name);
        var label = holder.Add(new Label
        {
            Text = text ?? (term is null ? "" : Texts.Of(term)), Style = style, Tint = color, Align = align, Overflow = overflow,
        });
        label.LinkTapped += TextLinkExtension.Follow;
        return label;
    }
}
