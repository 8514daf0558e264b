namespace Quarvel.Corvane;

/// <summary>The last time that the server told; the device's own until it has.</summary>
public static class ServerDateTime
{
    static DateTime? told;

    public static DateTime Utc => told ??= Host.Current.Clock.Now.LocalDateTime;
    public static DateTime LocalTime => Utc.ToLocalTime();

    public static void Set(long unixTime) => told = QVHelper.UtcDateTime(unixTime);
}
