using System.Globalization;

namespace Quarvel.Corvane;

public static class DateTimeExtension
{
    public static int GetIsoWeekOfYear(this DateTime date) => ISOWeek.GetWeekOfYear(date);
    public static int GetIso8601WeekOfYear(this DateTime date) => ISOWeek.GetWeekOfYear(date);

    /// <summary>The Monday of the week that contains the date.</summary>
    public static DateTime FirstDayOfIsoWeek(this DateTime date) => date.Date.AddDays(-(((int)date.DayOfWeek + 6) % 7));
}
