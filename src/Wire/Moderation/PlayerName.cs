using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Brinewake.Wire;

/// <summary>Keeps names apart that look alike, and finds none that look like nothing. Letters of all languages are welcome.</summary>
public static partial class PlayerName
{
    /// <summary>What a player is called who has no name yet. Without one his opponent's game would believe what his own tells.</summary>
    public const string Nobody = "Player";

    /// <summary>Before it, the list of look-alikes has letters such as "ø", which everybody tells from an "o".</summary>
    const char FirstForeign = '\u0250';

    /// <summary>Each letter of a to z with its Russian twin.</summary>
    static readonly Lazy<Dictionary<char, string>> russian = new(static () => FilterData.Confusables
        .Where(static sign => sign.Key is >= 'а' and <= 'я').DistinctBy(static sign => sign.Value)
        .ToDictionary(static sign => sign.Value[0], static sign => sign.Key.ToString()));

    /// <summary>
    /// Takes out the signs that nobody sees, and accents that run over other lines. With one of them, a name would look like another player's, or
    /// turn the words beside it around.
    /// </summary>
    public static string Clean(string name) =>
        string.Concat(ChatText.Tidy(name).EnumerateRunes().Where(static sign => !IsUnseen(sign))).Trim();

    /// <summary>Whether letters of several alphabets stand in one of its words: some of them only pass for others.</summary>
    public static bool IsMixed(string name)
    {
        var alphabet = Alphabet.None;
        foreach (var sign in name.Normalize(NormalizationForm.FormKC))
        {
            var own = AlphabetOf(sign);
            if (own != Alphabet.None && alphabet != Alphabet.None && own != alphabet)
                return true;
            alphabet = own != Alphabet.None ? own : char.IsLetterOrDigit(sign) || IsMark(sign) ? alphabet : Alphabet.None;
        }
        return false;
    }

    /// <summary>
    /// The same name in other letters that look like its own: the Latin "Coco" and the Russian "Сосо" are one to the eye, and so are "Bill" and "BiII".
    /// </summary>
    public static string[] FindTwins(string name)
    {
        var plain = name.Normalize(NormalizationForm.FormKC);
        var small = plain.ToLowerInvariant();
        return [Write(FilterData.Confusables), Write(russian.Value), TallLetter().Replace(plain, "l"), SmallL().Replace(plain, "i")];

        string Write(Dictionary<char, string> twins) => string.Concat(small.Select(
            sign => (sign >= FirstForeign || twins == russian.Value) && twins.TryGetValue(sign, out var twin) ? twin : sign.ToString()));
    }

    /// <summary>A capital i behind a small letter: in "ALI" nobody takes it for another one.</summary>
    [GeneratedRegex(@"(?<=\p{Ll}\w*)I")]
    private static partial Regex TallLetter();

    [GeneratedRegex(@"(?<=\p{Ll}\w*)l")]
    private static partial Regex SmallL();

    static bool IsUnseen(Rune sign) => Rune.GetUnicodeCategory(sign) is
            UnicodeCategory.Format or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned
        || sign.Value is 0x034F or 0x115F or 0x1160 or 0x17B4 or 0x17B5 or 0x2800 or 0x3164 or 0xFFA0
            or (>= 0x180B and <= 0x180F) or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0100 and <= 0xE01EF);

    static bool IsMark(char sign) => char.GetUnicodeCategory(sign) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;

    /// <summary>Only of those whose letters look alike. Japanese words, for example, mix scripts as they like.</summary>
    static Alphabet AlphabetOf(char sign) => !char.IsLetter(sign) ? Alphabet.None : sign switch
    {
        < '\u02B0' or (>= '\u1D00' and < '\u1DC0') or (>= '\u1E00' and < '\u1F00') or (>= '\u2C60' and < '\u2C80')
            or (>= '\uA720' and < '\uA800') or (>= '\uAB30' and < '\uAB65') => Alphabet.Latin,
        (>= '\u0370' and < '\u0400') or (>= '\u1F00' and < '\u2000') => Alphabet.Greek,
        (>= '\u0400' and < '\u0530') or (>= '\u1C80' and < '\u1C90') or (>= '\uA640' and < '\uA6A0') => Alphabet.Cyrillic,
        >= '\u0530' and < '\u0590' => Alphabet.Armenian,
        >= '\u10A0' and < '\u1100' => Alphabet.Georgian,
        (>= '\u13A0' and < '\u1400') or (>= '\uAB70' and < '\uABC0') => Alphabet.Cherokee,
        >= '\u2C80' and < '\u2D00' => Alphabet.Coptic,
        >= '\uA4D0' and < '\uA500' => Alphabet.Lisu,
        _ => Alphabet.None,
    };

    enum Alphabet
    {
        None,
        Latin,
        Greek,
        Cyrillic,
        Armenian,
        Georgian,
        Cherokee,
        Coptic,
        Lisu,
    }
}
