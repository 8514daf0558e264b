namespace Quarvel.Corvane.Tests.Stats;

public sealed class StatisticsHelperTests : GameTest
{
    [Theory]
    [InlineData(StatisticsType.WinRate, 0.5f, "50.00%")]
    [InlineData(StatisticsType.WinRate, -1f, "-")]
    [InlineData(StatisticsType.AverageScore, 1520.5f, "1,520.50")]
    [InlineData(StatisticsType.LongestGame, -1, "0")]
    [InlineData(StatisticsType.LongestGame, 37, "37")]
    [InlineData(StatisticsType.TotalScore, 5_000_000_000, "5,000,000,000")]
    [InlineData(StatisticsType.BattleRating, -1, "-")]
    [InlineData(StatisticsType.Wins, -666, "-666")]
    public void Figures_show_as_people_read_them(StatisticsType type, object value, string shown) =>
        Assert.Equal(shown, StatisticsHelper.GetFormattedValue(type, value));

    [Fact]
    public void All_that_a_screen_can_tell_has_a_title()
    {
        StatisticsType[] untold =
            [StatisticsType.None, StatisticsType.CurrentQualificationScore, StatisticsType.CurrentQualificationAverageScore];
        foreach (var type in Enum.GetValues<StatisticsType>())
            Assert.Equal(untold.Contains(type), StatisticsHelper.GetLocalizedTitle(type, DefeatType.NobleDefeat).Length == 0);
        Assert.Equal("Noble defeat", StatisticsHelper.GetLocalizedTitle(StatisticsType.DefeatCaused, DefeatType.NobleDefeat));
    }
}
