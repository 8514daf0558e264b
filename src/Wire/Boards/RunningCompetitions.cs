namespace Brinewake.Wire;

/// <summary>What is played for at this time: in quick matches, against the computer, and in rated matches.</summary>
public sealed record RunningCompetitions(
    Competition WeeklyQm, Competition MonthlyQm, Competition WeeklySp, Competition MonthlySp, Competition SeasonBr)
{
    public static RunningCompetitions At(DateTimeOffset now)
    {
        var (week, month) = (Competition.OfWeek(now), Competition.OfMonth(now));
        return new RunningCompetitions(week, month, week, month, Competition.OfSeason(now));
    }
}
