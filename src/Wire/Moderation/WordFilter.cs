using System.Globalization;
using System.Text;

namespace Brinewake.Wire;

/// <summary>
/// Finds whole words, in the letters of any language, also when they are disguised. An entry that ends in "*" stands for all words that begin so.
/// </summary>
sealed class WordFilter
{
    readonly HashSet<string> words = [];
    readonly string[] beginnings;
    readonly Spelling spelling;

    /// <summary>The same by their first letters, and whether a word may go on behind them.</summary>
    readonly ILookup<char, (string Word, bool MayGoOn)> entries;

    public WordFilter(IEnumerable<string> lines, Spelling spelling)
    {
        this.spelling = spelling;
        var all = lines.Select(Fold).ToLookup(static entry => entry.EndsWith('*'));
        words = [.. all[false]];
        beginnings = [.. all[true].Select(static entry => entry[..^1])];
        entries = words.Select(static word => (word, false)).Concat(beginnings.Select(static word => (word, true)))
            .ToLookup(static entry => entry.Item1[0]);
    }

    public IEnumerable<Range> Find(string text) => FindOpen(text).Concat(FindDisguised(text));

    IEnumerable<Range> FindDisguised(string text)
    {
        var signs = spelling.Read(text);
        for (var start = 0; start < signs.Count; start++)
        {
            foreach (var (word, mayGoOn) in spelling.ReadingsOf(signs[start]).SelectMany(letter => entries[letter]))
            {
                if (spelling.FindEnd(signs, start, word, mayGoOn) is { } end)
                    yield return signs[start].Place.Start..signs[end - 1].Place.End;
            }
        }
    }

    IEnumerable<Range> FindOpen(string text)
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
