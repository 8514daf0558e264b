using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>A competition: its number, which rises with each new one, and its time. The calendar decides, so the game knows it, too.</summary>
public sealed record Competition(int VersionId, Competition.Timetable TournamentTimetable)
{
    static readonly DateTimeOffset firstWeek = new(2021, 3, 29, 0, 0, 0, TimeSpan.Zero);

    Competition(int number, DateTimeOffset begin, DateTimeOffset end)
        : this(number, new Timetable(begin.ToUnixTimeMilliseconds(), end.ToUnixTimeMilliseconds()))
    {
    }

    /// <summary>Whether the player takes part.</summary>
    public bool? Enrolled { get; init; }
    public Enrollment? LeaderboardEnrollment { get; init; }

    [JsonIgnore]
    public DateTimeOffset Begin => DateTimeOffset.FromUnixTimeMilliseconds(TournamentTimetable.TPlayStart);
    [JsonIgnore]
    public DateTimeOffset End => DateTimeOffset.FromUnixTimeMilliseconds(TournamentTimetable.TPlayEnd);

    /// <summary>From Monday to Monday.</summary>
    public static Competition OfWeek(DateTimeOffset now) => OfWeek((int)Math.Floor((now - firstWeek).TotalDays / 7) + 1);

    public static Competition OfWeek(int number) => new(number, firstWeek.AddDays(7 * (number - 1)), firstWeek.AddDays(7 * number));

    /// <summary>The numbers of the titles that are won in it count alike, from April 2021 on.</summary>
    public static Competition OfMonth(DateTimeOffset now) => OfMonth(((now.UtcDateTime.Year - 2021) * 12) + now.UtcDateTime.Month - 3);

    public static Competition OfMonth(int number)
    {
        var begin = new DateTimeOffset(2021, 3, 1, 0, 0, 0, TimeSpan.Zero).AddMonths(number);
        return new Competition(number, begin, begin.AddMonths(1));
    }

    /// <summary>A quarter of a year. Games know winter 2026 by the number 14, and each season takes two.</summary>
    public static Competition OfSeason(DateTimeOffset now) =>
        OfSeason(14 + (2 * (((now.UtcDateTime.Year - 2026) * 4) + ((now.UtcDateTime.Month - 1) / 3))));

    public static Competition OfSeason(int number)
    {
        var begin = new DateTimeOffset(2026, 1, 1, 0, 0, 0, TimeSpan.Zero).AddMonths(3 * ((number - 14) / 2));
        return new Competition(number, begin, begin.AddMonths(3));
    }

    public sealed record Timetable(long TPlayStart, long TPlayEnd);

    /// <param name="TRank">The player's place.</param>
    public sealed record Enrollment(long Score, int TRank);
}
