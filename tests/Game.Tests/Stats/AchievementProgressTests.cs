namespace Quarvel.Corvane.Tests.Stats;

public sealed class AchievementProgressTests : GameTest
{
    [Fact]
    public void Two_devices_know_together_what_either_has_seen()
    {
        var one = Read("""{"mfp":5,"srw":1,"haw":1,"dpd":[20000,20001,20002]}""");
        one.Merge(Read("""{"mfp":2,"ffw":4,"dpd":[20002,20003]}"""));
        Assert.Equal("""{"mfp":7,"ffw":4,"srw":1,"dpd":[20000,20001,20002,20003],"haw":1}""", Json.Write(one.ToDictionary()));
    }

    [Fact]
    public void Days_are_counted_once_and_the_latest_are_kept()
    {
        var progress = new AchievementProgressStats();
        Assert.True(progress.MarkPlayedToday());
        Assert.False(progress.MarkPlayedToday());
        var many = Read($$"""{"dpd":[{{string.Join(',', Enumerable.Range(20_000, 40))}}]}""");
        Assert.Equal(32, many.DistinctPlayDayCount);
        Assert.False(many.MarkPlayedToday());
        Assert.Contains("[20008,", Json.Write(many.ToDictionary()));
    }

    static AchievementProgressStats Read(string json)
    {
        var progress = new AchievementProgressStats();
        StoredFields.Read(new RecordReader(Json.AsRecord(Json.Read(json))), progress.Visit);
        return progress;
    }
}
