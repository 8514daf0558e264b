/*
 * Checks by pattern whether a text has the form of an email address; null gives false.
 */
using System.Text.RegularExpressions;

namespace Quarvel.Corvane;

public static partial class EmailValidation
{
    public static bool IsEmail(string? email) => email is not null && Pattern().IsMatch(email);

    /// <summary>
    /// The anchors demand the whole text, so a trailing line break fails.
    /// </summary>
    [GeneratedRegex(
        @"\A(?:(?:[\w-]+\.)+[\w-]+|[a-zA-Z]|[\w-]{2,})@(?:(?:(?:[01]?[0-9]{1,2}|2[0-4][0-9]|25[0-5])\.){3}(?:[01]?[0-9]{1,2}|2[0-4][0-9]|25[0-5])|(?:[a-zA-Z0-9][\w-]+\.)+[a-zA-Z][a-zA-Z0-9-]{1,23})\z",
        RegexOptions.CultureInvariant)]
    private static partial Regex Pattern();
}
