using System.Globalization;

public static partial class QVHelper
{
    /// <summary>The instant of unix milliseconds.</summary>
    public static DateTime UtcDateTime(long unixTime) => DateTime.UnixEpoch.AddTicks(unixTime * TimeSpan.TicksPerMillisecond);
    public static DateTime UnixTimestampToDateTime(long unixTime) => UtcDateTime(unixTime).ToLocalTime();

    public static string GetRemainingTime(DateTime endTime, DateTime referenceTime)
    {
        var left = endTime - referenceTime;
        return left switch
        {
            _ when left <= TimeSpan.Zero => "-",
            { TotalHours: < 1 } => string.Create(CultureInfo.CurrentCulture, $"{left.Minutes}m"),
            { TotalDays: < 1 } => string.Create(CultureInfo.CurrentCulture, $"{left.Hours}h {left.Minutes}m"),
            _ => string.Create(CultureInfo.CurrentCulture, $"{left.Days}d {left.Hours}h"),
        };
    }
}
