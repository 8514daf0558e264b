using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Wire;

/// <summary>Covers the bad words of a text with stars. Who has switched the word filter off reads texts as they are.</summary>
public static class ChatGuard
{
    const char MaskChar = '*';

    /// <summary>The text with a star in the place of each letter that belongs to a bad word; all else stays where it is.</summary>
    /// <param name="languages">
    /// Codes of the languages in which people speak and read here: a turkey is a "Pute" in German, and an insult in French.
    /// </param>
    [return: NotNullIfNotNull(nameof(message))]
    public static string? Mask(string? message, params IEnumerable<string?> languages)
    {
        if (string.IsNullOrEmpty(message))
            return message;
        var signs = message.ToCharArray();
        foreach (var word in languages.OfType<string>().Select(FilterData.OfLanguage).OfType<WordFilter>().Distinct()
            .Prepend(FilterData.Everywhere).SelectMany(words => words.Find(message)))
            signs.AsSpan(word).Fill(MaskChar);
        var skeleton = FilterData.Normalizer.Skeletonize(message);
        foreach (var (start, length) in FilterData.Matcher.FindBadSpans(skeleton))
        {
            var place = skeleton.PlaceOf(start, length);
            if (!FilterData.Matcher.Allows(message[place]))
                signs.AsSpan(place).Fill(MaskChar);
        }
        return new(signs);
    }
}
