namespace Brinewake.Server.Boards;

/// <summary>Which competitions run at a time.</summary>
public static class Competitions
{
    extension(RunningCompetitions)
    {
        public static RunningCompetitions At(DateTimeOffset now)
        {
            var (week, month) = (Competition.OfWeek(now), Competition.OfMonth(now));
            return new RunningCompetitions(week, month, week, month, Competition.OfSeason(now));
        }
    }

    extension(Competition)
    {
        /// <summary>From Monday to Monday.</summary>
        public static Competition OfWeek(DateTimeOffset now)
        {
            var first = new DateTimeOffset(2021, 3, 29, 0, 0, 0, TimeSpan.Zero);
            var weeks = (int)((now - first).TotalDays / 7);
            return new Competition(weeks + 1, first.AddDays(7 * weeks), first.AddDays(7 * (weeks + 1)));
        }

        /// <summary>The numbers of the titles that are won in it count alike, from April 2021 on.</summary>
        public static Competition OfMonth(DateTimeOffset now)
        {
            var begin = new DateTimeOffset(now.UtcDateTime.Year, now.UtcDateTime.Month, 1, 0, 0, 0, TimeSpan.Zero);
            return new Competition(((begin.Year - 2021) * 12) + begin.Month - 3, begin, begin.AddMonths(1));
        }

        /// <summary>A quarter of a year. Games know winter 2026 by the number 14, and each season takes two.</summary>
        public static Competition OfSeason(DateTimeOffset now)
        {
            var (year, quarter) = (now.UtcDateTime.Year, (now.UtcDateTime.Month - 1) / 3);
            var begin = new DateTimeOffset(year, (quarter * 3) + 1, 1, 0, 0, 0, TimeSpan.Zero);
            return new Competition(14 + (2 * (((year - 2026) * 4) + quarter)), begin, begin.AddMonths(3));
        }
    }
}
