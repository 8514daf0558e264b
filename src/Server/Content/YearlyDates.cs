using System.Globalization;

namespace Brinewake.Server.Content;

/// <summary>Days that come again each year. They may lie across its turn.</summary>
/// <param name="From">A month and a day, such as 12-01.</param>
/// <param name="To">The last of them.</param>
public sealed record YearlyDates(string From, string To)
{
    public bool Include(DateTimeOffset now)
    {
        var today = now.UtcDateTime.ToString("MM-dd", CultureInfo.InvariantCulture);
        var (begun, lasts) = (string.CompareOrdinal(today, From) >= 0, string.CompareOrdinal(today, To) <= 0);
        return string.CompareOrdinal(From, To) <= 0 ? begun && lasts : begun || lasts;
    }
}
