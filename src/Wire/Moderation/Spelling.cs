using System.Text;

namespace Brinewake.Wire;

/// <summary>
/// Finds whole words that are disguised: by signs that look or sound like the right letters, or by dots and blanks between them.
/// </summary>
/// <param name="readings">The letters for which each sign may stand beside itself.</param>
sealed class Spelling(ILookup<char, char> readings)
{
    /// <summary>
    /// A text without all that stands for no letter. What stood in between parts the pieces; a blank parts words, and an apostrophe, too: "Dick's"
    /// hides nothing.
    /// </summary>
    public IReadOnlyList<Sign> Read(string text)
    {
        var (signs, piece, end, apostrophes) = (new List<Sign>(), 0, 0, 0);
        foreach (var (sign, place, word) in Normalizer.Split(text, NormalizationForm.FormKC))
        {
            var letter = char.ToLowerInvariant(sign);
            if (!char.IsLetter(letter) && !readings.Contains(letter))
                continue;
            piece += place.Start.Value > end ? 1 : 0;
            apostrophes += text.AsSpan(end..Math.Max(end, place.Start.Value)).ContainsAny('\'', '’') ? 1 : 0;
            end = place.End.Value;
            signs.Add(new Sign(letter, place, piece, word + apostrophes));
        }
        return signs;
    }

    /// <summary>All letters for which a sign may stand.</summary>
    public IEnumerable<char> ReadingsOf(Sign sign) => readings[sign.Letter].Append(sign.Letter).Distinct();

    /// <summary>Where a word ends that stands here in disguise; none for another one, and for one that is written openly.</summary>
    public int? FindEnd(IReadOnlyList<Sign> signs, int start, string word, bool mayGoOn)
    {
        var end = start + word.Length;
        if (end > signs.Count || (start > 0 && signs[start - 1].JoinsLetter(signs[start])))
            return null;
        var (own, figures) = (0, 0);
        for (var i = start; i < end; i++)
        {
            var (sign, place) = (signs[i].Letter, signs[i].Place);
            own += sign == word[i - start] && place.End.Value - place.Start.Value == 1 ? 1 : 0; // a letter that is struck through has more signs
            figures += char.IsAsciiDigit(sign) ? 1 : 0;
            if (sign != word[i - start] && !readings[sign].Contains(word[i - start]))
                return null;
        }
        // A Russian word is no English one that looks the same, and "F4G3" names two tiles.
        if (own == 0 || figures * 2 >= word.Length - 1)
            return null;
        if (signs[start].Piece != signs[end - 1].Piece)
            return IsSpelled(signs, start, end) ? end : null;
        if (own == word.Length)
            return null;
        while (mayGoOn && end < signs.Count && signs[end].JoinsLetter(signs[end - 1]))
            end++;
        return end < signs.Count && signs[end].JoinsLetter(signs[end - 1]) ? null : end;
    }

    /// <summary>Letter by letter, as in "s.l.u.t". Within one word a part may be longer: "sl.u.t". Two real words beside each other are none.</summary>
    static bool IsSpelled(IReadOnlyList<Sign> signs, int start, int end)
    {
        if ((start > 0 && signs[start - 1].Piece == signs[start].Piece) || (end < signs.Count && signs[end].Piece == signs[end - 1].Piece))
            return false;
        var longer = Enumerable.Range(start, end - start).GroupBy(i => signs[i].Piece).Count(static piece => piece.Count() > 1);
        return longer <= (signs[start].Word == signs[end - 1].Word ? 1 : 0);
    }

    internal readonly record struct Sign(char Letter, Range Place, int Piece, int Word)
    {
        /// <summary>Whether this letter and its neighbour are of one word. A figure beside a word ends it.</summary>
        public bool JoinsLetter(Sign other) => Piece == other.Piece && char.IsLetter(Letter);
    }
}
