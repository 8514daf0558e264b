public static partial class QVHelper
{
    /// <summary>The instant of unix milliseconds.</summary>
    public static DateTime UtcDateTime(long unixTime) => DateTime.UnixEpoch.AddTicks(unixTime * TimeSpan.TicksPerMillisecond);
    public static DateTime UnixTimestampToDateTime(long unixTime) => UtcDateTime(unixTime).ToLocalTime();
}
