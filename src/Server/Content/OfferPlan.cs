using System.Globalization;

namespace Brinewake.Server.Content;

/// <summary>
/// Which adornments are for sale, as a person has written it down once: some always, some in turns of so many days, some in their season. So
/// nobody has to change the offer each week.
/// </summary>
public sealed class OfferPlan
{
    public DateOnly Starts { get; set; }
    public int Days { get; set; }
    public Record Permanent { get; set; } = [];
    public Record[] Cycles { get; set; } = [];
    public Season[] Seasons { get; set; } = [];

    /// <param name="From">A month and a day, such as 12-01.</param>
    public sealed record Season(string Type, string From, string To, Record Items);

    /// <summary>What a game is told at this moment; none where nobody has planned anything.</summary>
    public Record? At(DateTimeOffset now)
    {
        if (Days < 1)
            return null;
        var passed = DateOnly.FromDateTime(now.UtcDateTime).DayNumber - Starts.DayNumber;
        var cycle = (int)Math.Floor(passed / (double)Days);
        var next = Starts.AddDays((cycle + 1) * Days).ToDateTime(TimeOnly.MinValue, DateTimeKind.Utc);
        var offer = new Record
        {
            ["nextCycle"] = new DateTimeOffset(next).ToUnixTimeMilliseconds(), ["daysCycle"] = (long)Days, ["permanent"] = Permanent,
        };
        if (Cycles.Length > 0)
            offer["temporary"] = Cycles[((cycle % Cycles.Length) + Cycles.Length) % Cycles.Length];
        var today = now.UtcDateTime.ToString("MM-dd", CultureInfo.InvariantCulture);
        if (Array.Find(Seasons, season => IsWithin(today, season)) is { } running)
            offer["season"] = new Record(running.Items) { ["seasonType"] = running.Type };
        return offer;
    }

    /// <summary>A season may lie across the turn of the year.</summary>
    static bool IsWithin(string today, Season season)
    {
        var (begun, lasts) = (string.CompareOrdinal(today, season.From) >= 0, string.CompareOrdinal(today, season.To) <= 0);
        return string.CompareOrdinal(season.From, season.To) <= 0 ? begun && lasts : begun || lasts;
    }
}
