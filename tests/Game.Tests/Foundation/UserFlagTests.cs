namespace Quarvel.Corvane.Tests.Foundation;

public sealed class UserFlagTests : GameTest
{
    const string Key = "userflags";

    [Fact]
    public void A_fresh_player_has_bought_nothing_and_seen_nothing()
    {
        UserFlags.Save();
        Assert.Equal(
            """{"adsRemoved":false,"adsRemovedOT":1,"hasRated":false,"hasSeenTutorial":false,"hasSeenTutorialBPs":false,"hasSeenVOAvailableWindow":false,"introductionsSeen":0}""",
            PlayerPrefsWrapper.GetString(Key));
    }

    [Fact]
    public void What_is_set_first_thing_in_a_run_joins_what_was_stored()
    {
        (UserFlags.HasSeenTutorial, UserFlags.IntroductionTypesSeen) = (true, 5);
        UserFlags.Save();
        RestartProcess();
        UserFlags.HasRated = true;
        UserFlags.SetLobbyChatUnlocked(DurableOwnType.Gifted);
        UserFlags.Save();
        RestartProcess();
        Assert.Equal(
            (true, true, 5, true), (UserFlags.HasRated, UserFlags.HasSeenTutorial, UserFlags.IntroductionTypesSeen, UserFlags.HasLobbyChatUnlocked));
    }

    [Theory]
    [InlineData("""{"adsRemoved":true}""", true, DurableOwnType.Purchased)]
    [InlineData("""{"adsRemoved":false}""", false, DurableOwnType.Undefined)]
    [InlineData("""{"adsRemoved":false,"adsRemovedOT":2}""", false, DurableOwnType.Gifted)]
    [InlineData("""{"adsRemoved":"perhaps","adsRemovedOT":"3"}""", false, DurableOwnType.Earned)]
    public void Stored_flags_are_read_one_by_one(string stored, bool areRemoved, DurableOwnType how)
    {
        PlayerPrefsWrapper.SetString(Key, stored);
        Assert.Equal((areRemoved, how), (UserFlags.HasAdsRemoved, UserFlags.AdsRemovedOwnType));
    }

    [Fact]
    public void The_server_overrules_the_stored_flag()
    {
        UserFlags.HasAdsRemoved = true;
        UserFlags.IsForceAds = true;
        Assert.False(UserFlags.HasAdsRemoved);
        UserFlags.IsForceAdsRemoved = true;
        Assert.True(UserFlags.HasAdsRemoved);
    }

    [Fact]
    public void A_damaged_document_is_set_aside()
    {
        PlayerPrefsWrapper.SetString(Key, "{\"hasRated\":tr");
        Assert.False(UserFlags.HasRated);
        UserFlags.Save();
        Assert.Equal("{\"hasRated\":tr", PlayerPrefsWrapper.GetString(Key + "_damaged"));
        Assert.Contains(Said, static line => line.StartsWith("userflags is damaged", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(null, ABTestingGroup.None)]
    [InlineData(-1, ABTestingGroup.None)]
    [InlineData(49, ABTestingGroup.GroupA)]
    [InlineData(50, ABTestingGroup.GroupB)]
    public void The_account_decides_the_test_group(int? id, ABTestingGroup group)
    {
        BAASManager.Instance.Account.AbTestingId = id;
        Assert.Equal(group, ABTesting.ABTestGroup);
    }
}
