using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Server.Content;

/// <summary>Days that come again each year. They may lie across its turn.</summary>
/// <param name="From">A month and a day, such as 12-01.</param>
/// <param name="To">The last of them.</param>
public partial record YearlyDates(string From, string To)
{
    public string From { get; init; } = Check(From);
    public string To { get; init; } = Check(To);

    public bool Include(DateTimeOffset now)
    {
        var today = now.UtcDateTime.ToString("MM-dd", CultureInfo.InvariantCulture);
        var (begun, lasts) = (string.CompareOrdinal(today, From) >= 0, string.CompareOrdinal(today, To) <= 0);
        return string.CompareOrdinal(From, To) <= 0 ? begun && lasts : begun || lasts;
    }

    static string Check(string day) => Day().IsMatch(day) ? day : throw new FormatException($"\"{day}\" is no month and day such as 07-01.");

    [GeneratedRegex(@"\A(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])\z")]
    private static partial Regex Day();
}
