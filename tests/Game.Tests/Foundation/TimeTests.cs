namespace Quarvel.Corvane.Tests.Foundation;

public sealed class TimeTests : GameTest
{
    static readonly DateTime now = new(2026, 5, 4, 12, 0, 0);

    [Theory]
    [InlineData("-00:00:01", "-")]
    [InlineData("00:00:00", "-")]
    [InlineData("00:59:59", "59m")]
    [InlineData("01:00:00", "1h 0m")]
    [InlineData("23:59:00", "23h 59m")]
    [InlineData("1.01:00:00", "1d 1h")]
    public void The_time_left_is_told_in_its_two_largest_units(string left, string text) =>
        Assert.Equal(text, QVHelper.GetRemainingTime(now + TimeSpan.Parse(left, null), now));

    /// <summary>The clocks on the walls are put forward, or back, within the next day.</summary>
    [Theory]
    [InlineData("2026-03-28T12:00Z")]
    [InlineData("2026-10-24T12:00Z")]
    public void A_night_counts_the_hours_that_it_has(string time)
    {
        using var abroad = new Abroad("Europe/Berlin");
        var from = DateTimeOffset.Parse(time, null);
        var left = QVHelper.GetRemainingTime(from.AddHours(36).LocalDateTime, from.LocalDateTime);
        Assert.Equal("1d 12h", left);
    }

    [Theory]
    [InlineData("2021-01-03", 53, "2020-12-28")]
    [InlineData("2024-12-30", 1, "2024-12-30")]
    [InlineData("2026-01-01", 1, "2025-12-29")]
    [InlineData("2026-01-14", 3, "2026-01-12")]
    public void Weeks_begin_on_Monday_and_belong_to_the_year_of_their_Thursday(string day, int week, string monday)
    {
        var date = DateTime.Parse(day, null).AddHours(13);
        Assert.Equal(week, date.GetIsoWeekOfYear());
        Assert.Equal(DateTime.Parse(monday, null), date.FirstDayOfIsoWeek());
    }

    [Fact]
    public void The_servers_time_takes_the_place_of_the_devices()
    {
        using var abroad = new Abroad("Asia/Tokyo");
        Assert.Equal((Host.Clock.UtcNow, DateTimeKind.Utc), (ServerDateTime.Utc, ServerDateTime.Utc.Kind));
        ServerDateTime.Set(86_400_000);
        Assert.Equal(new DateTime(1970, 1, 2, 0, 0, 0, DateTimeKind.Utc), ServerDateTime.Utc);
        Assert.Equal(DateTimeKind.Utc, ServerDateTime.Utc.Kind);
        Assert.Equal(QVHelper.UnixTimestampToDateTime(86_400_000), ServerDateTime.LocalTime);
        Step(seconds: 60);
        Assert.Equal(60, (ServerDateTime.Utc - DateTime.UnixEpoch.AddDays(1)).TotalSeconds, tolerance: 1);
    }
}
