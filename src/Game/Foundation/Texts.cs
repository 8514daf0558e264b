namespace Quarvel.Corvane;

/// <summary>What the player reads, in the chosen language.</summary>
public static class Texts
{
    /// <summary>
    /// The text of a term such as "Windows/Close", with its figures: Of("Turn {turn}", ("turn", 3)). Whole numbers are grouped, so a year
    /// comes as text. Words may follow a number: "{count} {count:ship|ships}". A text shows as it was typed; one whose tags shall act comes
    /// as <see cref="RichText"/>. A term that no table has shows its key.
    /// </summary>
    public static string Of(string term, params ReadOnlySpan<(string Name, object? Value)> figures)
    {
        var text = Localization.Current.Translate(term);
        if (string.IsNullOrEmpty(text))
            text = term[(term.IndexOf('/', StringComparison.Ordinal) + 1)..];
        // Before anything that a player typed stands in the text.
        foreach (var (name, value) in figures)
            text = WordForms.Choose(text, name, Write(value));
        foreach (var (name, value) in figures)
            text = text.Replace($"{{{name}}}", Write(value), StringComparison.Ordinal);
        return text;
    }

    static string Write(object? figure) => figure switch
    {
        RichText rich => rich.Text,
        IFormattable number => Figures.Write(number),
        _ => Markup.Escape(figure?.ToString()),
    };
}
