using System.Globalization;

namespace Brinewake.Server.Tests;

public sealed class CompetitionTests
{
    [Theory]
    [InlineData("2026-12-23T06:00", "300 2026-12-21 2026-12-28", "69 2026-12-01 2027-01-01", "20 2026-10-01 2027-01-01")]
    [InlineData("2026-12-27T23:59", "300 2026-12-21 2026-12-28", "69 2026-12-01 2027-01-01", "20 2026-10-01 2027-01-01")]
    [InlineData("2026-12-28T00:00", "301 2026-12-28 2027-01-04", "69 2026-12-01 2027-01-01", "20 2026-10-01 2027-01-01")]
    [InlineData("2027-01-01T00:00", "301 2026-12-28 2027-01-04", "70 2027-01-01 2027-02-01", "22 2027-01-01 2027-04-01")]
    public void A_competition_ends_when_the_next_one_begins(string now, string week, string month, string season)
    {
        var running = RunningCompetitions.At(DateTimeOffset.Parse(now + "Z", CultureInfo.InvariantCulture));
        Assert.Equal([week, month, week, month, season],
            new[] { running.WeeklyQm, running.MonthlyQm, running.WeeklySp, running.MonthlySp, running.SeasonBr }.Select(Tell));

        static string Tell(Competition of) => string.Create(
            CultureInfo.InvariantCulture, $"{of.VersionId} {Day(of.TournamentTimetable.TPlayStart)} {Day(of.TournamentTimetable.TPlayEnd)}");

        static string Day(long time) => DateTimeOffset.FromUnixTimeMilliseconds(time).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
    }
}
