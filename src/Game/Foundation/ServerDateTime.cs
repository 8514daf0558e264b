namespace Quarvel.Corvane;

/// <summary>The time that the server last told, and what has passed since; the device's own until it has.</summary>
public static class ServerDateTime
{
    static DateTime? told;
    static TimeSpan toldAt;

    /// <summary>It runs on by itself: who waits in the menu for an event to open hears nothing from the server meanwhile.</summary>
    public static DateTime Utc
    {
        get
        {
            if (told is null)
                Take(Host.Current.Clock.UtcNow);
            return told!.Value + (Host.Current.Clock.RealTime - toldAt);
        }
    }

    public static DateTime LocalTime => Utc.ToLocalTime();

    public static void Set(long unixTime) => Take(QVHelper.UtcDateTime(unixTime));

    static void Take(DateTime time) => (told, toldAt) = (time, Host.Current.Clock.RealTime);
}
