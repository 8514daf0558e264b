namespace Brinewake.Server.Players;

/// <summary>Counts that begin anew each day.</summary>
public sealed record DailyCounts(int Day)
{
    public Dictionary<int, int> Counts { get; init; } = [];

    public DailyCounts At(DateTimeOffset now)
    {
        var today = DayOf(now);
        return today == Day ? this : new DailyCounts(today);
    }

    public static int DayOf(DateTimeOffset now) => (int)(now.ToUnixTimeSeconds() / (24 * 60 * 60));
}
