using System.Globalization;
using System.Text;

namespace Brinewake.Wire;

/// <summary>
/// Finds bad words that are written openly, in the letters of any language. An entry that ends in "*" stands for all words that begin so.
/// </summary>
sealed class WordFilter
{
    readonly HashSet<string> words = [];
    readonly string[] beginnings;

    public WordFilter(IEnumerable<string> entries)
    {
        var all = entries.Select(Fold).ToLookup(static entry => entry.EndsWith('*'));
        words = [.. all[false]];
        beginnings = [.. all[true].Select(static entry => entry[..^1])];
    }

    public IEnumerable<Range> Find(string text)
    {
        for (var start = 0; start < text.Length; start++)
        {
            var end = start;
            while (GoesOn(text, start, end))
                end++;
            if (end == start)
                continue;
            var word = Fold(text[start..end]);
            if (words.Contains(word) || Array.Exists(beginnings, beginning => word.StartsWith(beginning, StringComparison.Ordinal)))
                yield return start..end;
            start = end;
        }
    }

    /// <summary>Whether this sign belongs to the word that began there. A hyphen does between letters: "pique-nique" is one word.</summary>
    static bool GoesOn(string text, int start, int at) => at < text.Length
        && (IsLetter(text[at]) || (text[at] == '-' && at > start && at + 1 < text.Length && IsLetter(text[at + 1])));

    static string Fold(string word) => word.Normalize(NormalizationForm.FormC).ToLowerInvariant();

    static bool IsLetter(char sign) => char.IsLetter(sign) || char.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark;
}
