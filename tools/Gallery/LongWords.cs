using System.Text.RegularExpressions;

namespace Brinewake.Gallery;

/// <summary>Our own texts with every vowel doubled: they can still be read, and need as much room as other languages do.</summary>
static partial class LongWords
{
    public static string Stretch(string text) => Vowel().Replace(text, "$1$2$2");

    /// <summary>Placeholders and tags are no words.</summary>
    [GeneratedRegex(@"(\{\w+|</?\w+(?:=[^>]*)?>|\[\w+=[^\]]*\]|\[/\w+\])|([aeiouAEIOU])")]
    private static partial Regex Vowel();
}
