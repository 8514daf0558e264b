using System.Globalization;
using System.Text;

namespace Brinewake.Wire;

/// <summary>What a text may hold before others see it. Games and the server ask here: a local network has no server.</summary>
public static class ChatText
{
    public const int Longest = 300;

    /// <summary>More accents than this on one letter would run over the lines above and below.</summary>
    const int MostAccents = 2;

    const int Joiner = 0x200D;

    /// <summary>
    /// Cuts what is too long, and leaves out what would break a line, turn its direction or pile up. Emojis stay whole.
    /// </summary>
    public static string Tidy(string text)
    {
        var (tidy, accents) = (new StringBuilder(Math.Min(text.Length, Longest)), 0);
        foreach (var letter in text.EnumerateRunes())
        {
            var category = Rune.GetUnicodeCategory(letter);
            accents = category is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark ? accents + 1 : 0;
            if (tidy.Length + letter.Utf16SequenceLength > Longest)
                break;
            if (accents <= MostAccents && letter != Rune.ReplacementChar && (letter.Value == Joiner || !IsUnseen(category)))
                tidy.Append(letter);
        }
        return tidy.ToString().Trim();
    }

    static bool IsUnseen(UnicodeCategory category) => category is UnicodeCategory.Control or UnicodeCategory.Format or
        UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator or UnicodeCategory.Surrogate;
}
