using System.Text;

namespace Brinewake.Wire;

/// <summary>
/// Finds whole words that are disguised: by signs that look or sound like the right letters, by dots and blanks between them, or by letters
/// that are drawn out.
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
        return Shorten(signs);
    }

    /// <summary>
    /// Makes one sign of a letter that is drawn out. In Russian that begins with the second one; "Putto" and "rapped" are other words.
    /// </summary>
    static List<Sign> Shorten(List<Sign> signs)
    {
        var shorter = new List<Sign>();
        for (var (i, end) = (0, 0); i < signs.Count; i = end)
        {
            for (end = i + 1; end < signs.Count && signs[end].Letter == signs[i].Letter && signs[end].Piece == signs[i].Piece;)
                end++;
            if (end - i >= (IsRussian(signs[i].Letter) ? 2 : 3))
                shorter.Add(signs[i] with { Place = signs[i].Place.Start..signs[end - 1].Place.End, IsDrawnOut = true });
            else
                shorter.AddRange(signs[i..end]);
        }
        return shorter;
    }

    /// <summary>All letters for which a sign may stand.</summary>
    public IEnumerable<char> ReadingsOf(Sign sign) => readings[sign.Letter].Append(sign.Letter).Distinct();

    /// <summary>Where a word ends that stands here in disguise; none for another one, and for one that is written openly.</summary>
    public int? FindEnd(IReadOnlyList<Sign> signs, int start, string word, bool mayGoOn)
    {
        if (start > 0 && signs[start - 1].JoinsLetter(signs[start]))
            return null;
        var (end, own, figures, isOpen) = (start, 0, 0, true);
        for (var i = 0; i < word.Length; i++)
        {
            if (i == 0 || word[i] != word[i - 1] || !signs[end - 1].IsDrawnOut)
                end++;
            if (end > signs.Count)
                return null;
            var (sign, place) = (signs[end - 1].Letter, signs[end - 1].Place);
            own += sign == word[i] ? 1 : 0;
            isOpen &= sign == word[i] && place.End.Value - place.Start.Value == 1; // a letter that is struck through has more signs
            figures += char.IsAsciiDigit(sign) ? 1 : 0;
            if (sign != word[i] && !readings[sign].Contains(word[i]))
                return null;
        }
        // A Russian word is no English one that looks the same, and "F4G3" names two tiles.
        if (own == 0 || figures * 2 >= word.Length - 1)
            return null;
        var isInPieces = signs[start].Piece != signs[end - 1].Piece;
        if (isOpen && !isInPieces)
            return null;
        // "Т.е.база" goes on with another word.
        while (mayGoOn && (!isInPieces || (IsRussian(word[0]) && signs[start + 1].Piece == signs[start].Piece))
            && end < signs.Count && signs[end].JoinsLetter(signs[end - 1]))
            end++;
        return (isInPieces ? IsSpelled(signs, start, end, IsRussian(word[0])) : end == signs.Count || !signs[end].JoinsLetter(signs[end - 1]))
            ? end : null;
    }

    /// <summary>
    /// Letter by letter, as in "s.l.u.t". Within one word a part may be longer: "sl.u.t". Two real words beside each other are none, but hardly a
    /// Russian one falls into two: "пи.дор".
    /// </summary>
    static bool IsSpelled(IReadOnlyList<Sign> signs, int start, int end, bool isRussian)
    {
        if ((start > 0 && signs[start - 1].Piece == signs[start].Piece) || (end < signs.Count && signs[end].Piece == signs[end - 1].Piece))
            return false;
        var longer = Enumerable.Range(start, end - start).GroupBy(i => signs[i].Piece).Count(static piece => piece.Count() > 1);
        return longer == 0 || (signs[start].Word == signs[end - 1].Word && (isRussian || longer == 1));
    }

    static bool IsRussian(char letter) => letter is >= 'а' and <= 'я' or 'ё';

    internal readonly record struct Sign(char Letter, Range Place, int Piece, int Word, bool IsDrawnOut = false)
    {
        /// <summary>Whether this letter and its neighbour are of one word. A figure beside a word ends it.</summary>
        public bool JoinsLetter(Sign other) => Piece == other.Piece && char.IsLetter(Letter);
    }
}
