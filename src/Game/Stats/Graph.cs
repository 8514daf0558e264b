using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>The last weeks of one mode, in the order in which they were played.</summary>
public sealed class Graph
{
    const int MaxSavedEntries = 10;
    static readonly TimeSpan halfAYear = TimeSpan.FromDays(180);
    readonly List<WeeklyStats> weeks = [];

    /// <summary>The week of this number, begun now if this is the first match in it.</summary>
    public WeeklyStats GetWeek(int id, DateTime startDate)
    {
        var week = weeks.Find(known => known.Id == id);
        if (week is not null && startDate - week.Date < halfAYear)
            return week;
        // The numbers of weeks begin anew each year.
        weeks.Remove(week!);
        weeks.Add(week = new WeeklyStats(id, startDate));
        return week;
    }

    /// <summary>The oldest one first.</summary>
    public List<WeeklyStats> GetLatestWeeklyStats(int number) => [.. weeks.TakeLast(number)];

    public void Visit(StoredFields fields)
    {
        foreach (var key in fields.Keys)
        {
            if (int.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out var id))
                weeks.Add(new WeeklyStats(id, default));
        }
        foreach (var week in weeks.TakeLast(MaxSavedEntries))
            fields.Part(UnitRecord.Text(week.Id), week.Visit);
    }
}
