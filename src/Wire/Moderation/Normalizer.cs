using System.Globalization;
using System.Text;

namespace Brinewake.Wire;

/// <summary>Sees through look-alikes of other scripts, accents, digits for letters, blanks and dots.</summary>
sealed class Normalizer(IReadOnlyDictionary<char, string> confusables, IReadOnlyDictionary<char, string[]> leet)
{
    /// <summary>A name that can be read in more ways is read in the likeliest alone.</summary>
    const int VariantCap = 8;

    /// <summary>Stands in no word list.</summary>
    const string Unreadable = "~";

    /// <summary>How the text most likely reads.</summary>
    public Skel Skeletonize(string input)
    {
        var text = new StringBuilder();
        var signs = new List<(Range, int)>();
        foreach (var (sign, place, word) in Decompose(input))
        {
            foreach (var letter in MapChar(sign))
            {
                text.Append(letter);
                signs.Add((place, word));
            }
        }
        return new(text.ToString(), signs);
    }

    /// <summary>Each way to read a name whose digits may stand for several letters.</summary>
    public IEnumerable<Skel> Variants(string input)
    {
        var positions = new List<string>();
        var signs = new List<(Range, int)>();
        foreach (var (sign, place, word) in Decompose(input))
        {
            foreach (var letters in PositionsOf(sign))
            {
                positions.Add(letters);
                signs.Add((place, word));
            }
        }
        var count = positions.Aggregate(1, static (count, letters) => Math.Min(VariantCap + 1, count * letters.Length));
        for (var variant = 0; variant < (count > VariantCap ? 1 : count); variant++)
        {
            var (text, rest) = (new char[positions.Count], variant);
            for (var i = text.Length - 1; i >= 0; i--)
                (rest, text[i]) = (rest / positions[i].Length, positions[i][rest % positions[i].Length]);
            yield return new(new(text), signs);
        }
    }

    /// <summary>The letters that a sign may stand for, at each place that it fills.</summary>
    IEnumerable<string> PositionsOf(char sign)
    {
        var lower = char.ToLowerInvariant(sign);
        return !confusables.ContainsKey(sign) && !confusables.ContainsKey(lower) && leet.GetValueOrDefault(lower) is { Length: > 1 } several
            ? string.Concat(several.Select(static letters => char.ToLowerInvariant(letters[0])).Where(IsSkelChar).Distinct()) is { Length: > 0 } all
                ? [all] : []
            : MapChar(sign).Select(static letter => letter.ToString());
    }

    /// <summary>What a sign passes for. A letter that looks like none of a to z still parts those beside it.</summary>
    string MapChar(char sign)
    {
        var lower = char.ToLowerInvariant(sign);
        var letters = confusables.GetValueOrDefault(sign) ?? confusables.GetValueOrDefault(lower)
            ?? leet.GetValueOrDefault(lower)?[0] ?? lower.ToString();
        letters = string.Concat(letters.Select(char.ToLowerInvariant).Where(IsSkelChar));
        return letters.Length == 0 && char.IsLetter(sign) ? Unreadable : letters;
    }

    /// <summary>
    /// The plain signs of a text, without accents and without the marks at the end of a word: "Hit!" has no fourth letter. Half a sign, as a
    /// cut emoji leaves it, is none.
    /// </summary>
    static IEnumerable<(char Sign, Range Place, int Word)> Decompose(string input) => Split(input, NormalizationForm.FormKD);

    /// <summary>The same in either form: a composed letter keeps the accent that makes it another one, and loses all further marks.</summary>
    internal static IEnumerable<(char Sign, Range Place, int Word)> Split(string input, NormalizationForm form)
    {
        var (word, wordEnd) = (0, 0);
        for (var (i, size) = (0, 0); i < input.Length; i += size)
        {
            size = i + 1 < input.Length && char.IsSurrogatePair(input[i], input[i + 1]) ? 2 : 1;
            while (i + size < input.Length && IsMark(input[i + size]))
                size++;
            if (char.IsWhiteSpace(input[i]))
                (word, wordEnd) = (word + 1, 0);
            else if (wordEnd == 0)
                wordEnd = EndOfWord(input, i);
            if (i >= wordEnd || (char.IsSurrogate(input[i]) && !char.IsSurrogatePair(input, i)))
                continue;
            foreach (var sign in input[i..(i + size)].Normalize(form))
            {
                if (!IsMark(sign))
                    yield return (sign, i..(i + size), word);
            }
        }
    }

    static bool IsMark(char sign) => char.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark;

    /// <summary>An "@" ends no sentence: there, too, it stands for a letter.</summary>
    static int EndOfWord(string input, int start)
    {
        var end = start;
        while (end < input.Length && !char.IsWhiteSpace(input[end]))
            end++;
        while (end > start && input[end - 1] != '@' && char.IsPunctuation(input[end - 1]))
            end--;
        return end;
    }

    static bool IsSkelChar(char sign) => char.IsAsciiLetterLower(sign) || char.IsAsciiDigit(sign);
}
