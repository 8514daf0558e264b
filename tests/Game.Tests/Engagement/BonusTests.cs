using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Engagement;

public sealed class BonusTests : GameTest
{
    PlayedAd video;

    public BonusTests() => video = Lend();

    [Fact]
    public void An_hour_of_larger_finds_follows_each_of_five_videos_a_day()
    {
        BlueprintBonus.Init();
        Watch();
        Step(seconds: 2);
        Tap("Close");
        Host.LetPass(TimeSpan.FromMinutes(30));
        Assert.InRange(BlueprintBonus.RemainingTime, TimeSpan.FromMinutes(29), TimeSpan.FromMinutes(30));
        Watch();
        RestartProcess(saves: true);
        Host.LetPass(TimeSpan.FromMinutes(59));
        Assert.True(BlueprintBonus.IsBonusActive);
        Host.LetPass(TimeSpan.FromMinutes(1));
        BlueprintBonus.Init();
        Assert.Equal((false, 0, 3), (BlueprintBonus.IsBonusActive, BlueprintBonus.EndTime, BlueprintBonus.RemainingVideos));
        Assert.Equal("3 of 5 left today", BlueprintBonus.DailyLimitText);

        video = Lend();
        for (var i = 0; i < 3; i++)
            Watch();
        Assert.True(BlueprintBonus.DailyLimitReached);
        Host.LetPass(TimeSpan.FromDays(1));
        BlueprintBonus.Init();
        Assert.Equal(BlueprintBonus.DailyLimit, BlueprintBonus.RemainingVideos);
    }

    [Fact]
    public void A_find_holds_more_while_the_hour_lasts()
    {
        BlueprintBonus.Init();
        BlueprintBonus.Bonus = 500;
        Watch();
        var loot = new Loot(default, 0, UnitType.Cruiser, FleetType.US, LootType.Grid);
        Assert.InRange(Loot.SetAmountForLoot(loot, 0), 510, 520);
    }

    [Fact]
    public void A_match_grows_by_a_video_that_was_watched_to_its_end()
    {
        var (plans, experience, ended) = (0, 0, new List<bool>());
        BlueprintInstantBonus.On_BlueprintBonusInstantBonusReceived += bonus => plans += bonus;
        BlueprintExperienceInstantBonus.On_BlueprintExperienceInstantBonusReceived += percent => experience += percent;
        BlueprintInstantBonus.WatchVideo(ended.Add);
        End(isWatched: false);
        BlueprintInstantBonus.WatchVideo(ended.Add);
        End();
        BlueprintExperienceInstantBonus.WatchVideo(10, ended.Add);
        End();
        AdsManager.Kill();
        BlueprintInstantBonus.WatchVideo(ended.Add);
        Step(seconds: 0.5);
        Tap("Close");
        Assert.Equal((15, 10), (plans, experience));
        Assert.Equal([false, true, true, false], ended);
    }

    [Fact]
    public void A_newcomer_finds_ships_of_one_fleet()
    {
        var first = FUFHandler.FirstLoot(3, 4);
        Assert.Equal((45, UnitType.PatrolBoat, true), (first.Amount, first.UnitType, first.IsExtraLoot));
        for (var i = 0; i < 10; i++)
            Assert.Equal(first.FleetType, FUFHandler.FirstLoot(0, 0).FleetType);
    }

    static PlayedAd Lend() => PlayedAdvertiser.Lend(new() { EndsAtOnce = false }).Video!;

    void Watch()
    {
        BlueprintBonus.WatchVideo();
        End();
    }

    void End(bool isWatched = true)
    {
        video.End(isWatched);
        Step();
    }
}
