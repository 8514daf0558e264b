using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>
/// Words that follow a number: "{count} {count:ship|ships}". The forms stand in the order in which the language counts: one, (a few,) many.
/// </summary>
static class WordForms
{
    /// <summary>Takes from each such place of the text the form that suits the figure as it is written.</summary>
    public static string Choose(string text, string name, string figure)
    {
        var start = $"{{{name}:";
        for (var at = text.IndexOf(start, StringComparison.Ordinal); at >= 0; at = text.IndexOf(start, StringComparison.Ordinal))
        {
            var end = text.IndexOf('}', at);
            var forms = text[(at + start.Length)..end].Split('|');
            text = text[..at] + forms[Math.Min(FormOf(ReadNumber(figure)), forms.Length - 1)] + text[(end + 1)..];
        }
        return text;
    }

    static int FormOf(long count) => Localization.Current.LanguageCode switch
    {
        "ru" => count % 100 is >= 11 and <= 14 ? 2 : (count % 10) switch { 1 => 0, >= 2 and <= 4 => 1, _ => 2 },
        "fr" => count < 2 ? 0 : 1,
        _ => count == 1 ? 0 : 1,
    };

    /// <summary>It may be grouped and colored.</summary>
    static long ReadNumber(string figure) =>
        long.TryParse([.. Markup.Strip(figure).Where(char.IsAsciiDigit)], CultureInfo.InvariantCulture, out var number) ? number : 0;
}
