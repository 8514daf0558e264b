namespace Quarvel.Corvane;

/// <summary>A figure of a text whose tags act. What a player typed comes in through <see cref="Marked"/> only.</summary>
public readonly record struct RichText(string Text)
{
    /// <summary>Set apart by colour, and otherwise shown as it was typed.</summary>
    public static RichText Marked(string? typed) => new(ColorPalette.SecondColorTagged(Markup.Escape(typed)));
}
