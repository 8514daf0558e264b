using Brinewake.Gallery;

namespace Quarvel.Corvane.Tests.Engagement;

/// <summary>When advertisements come, tried with an advertiser who has all kinds of them.</summary>
public sealed class AdsManagerTests : GameTest
{
    static readonly GameSetup match = new();
    readonly PlayedAdvertiser advertiser;

    public AdsManagerTests() => advertiser = PlayedAdvertiser.Lend(new() { EndsAtOnce = false });

    static AdsManager Ads => AdsManager.Instance;

    [Theory]
    [InlineData(2, 100, 1, "")]
    [InlineData(3, 100, 1, "23456")]
    [InlineData(3, 100, 2, "35")]
    [InlineData(3, 40, 1, "")]
    public void Between_two_screens_one_comes_to_who_has_played_and_not_at_once(int games, int secondsAgo, int interval, string shown)
    {
        RemoteConfigManager.StartSceneInterstitialInterval = interval;
        Profile.Instance.Statistics.Import(games, 0);
        AdsManager.OnGameStart(match);
        AdsManager.OnGameDestroyed();
        Host.LetPass(TimeSpan.FromSeconds(secondsAgo));
        Assert.Equal(shown, EnterSix(() => Ads.ShowInterstitial(InterstitialPlacement.EnterStartScene)));
        Assert.Equal(shown.Length, AdsRevenue.StartInterstitialsShown);
    }

    [Theory]
    [InlineData(1, "123456")]
    [InlineData(3, "36")]
    [InlineData(0, "")]
    public void The_server_says_at_which_rematch_one_comes(int interval, string shown)
    {
        Profile.Instance.Statistics.Import(3, 0);
        AdsManager.IntervalSinglePlayerRematchInterstitial = AdsManager.IntervalMultiPlayerRematchInterstitial = interval;
        AdsManager.OnGameStart(match);
        Assert.Equal("", EnterSix(() => Ads.ShowMultiPlayerRematchInterstitial(InterstitialPlacement.RematchQuickMatch)));
        Assert.False(Ads.IsRematchGame);
        Assert.Equal(shown, EnterSix(Ads.ShowSinglePlayerRematchInterstitial));
        Assert.Equal(shown, EnterSix(() => Ads.ShowMultiPlayerRematchInterstitial(InterstitialPlacement.RematchPlayWithFriends)));
    }

    [Fact]
    public void One_that_loads_when_the_match_has_begun_does_not_come()
    {
        Profile.Instance.Statistics.Import(3, 0);
        var ad = advertiser.Interstitial!;
        ad.SetReady(false);
        Ads.ShowInterstitial(InterstitialPlacement.NavBarButton);
        AdsManager.OnGameStart(match);
        ad.SetReady(true);
        Tell(ad, AdNotice.Loaded);
        AdsManager.OnGameDestroyed();
        Tell(ad, AdNotice.Loaded);
        Assert.Equal(0, ad.Shows);
    }

    [Fact]
    public void The_banner_comes_back_after_the_last_that_has_hidden_it()
    {
        var banner = advertiser.Banner!;
        Ads.ResumeBannerIfShowingBefore();
        Ads.HideBannerIfShowing();
        Ads.ShowBanner();
        Tell(banner, AdNotice.Loaded);
        Assert.True(banner.IsShowing);
        Ads.HideBannerIfShowing();
        Ads.HideBannerIfShowing();
        Ads.ResumeBannerIfShowingBefore();
        Assert.False(banner.IsShowing);
        Ads.ResumeBannerIfShowingBefore();
        Assert.True(banner.IsShowing);
        RemoteConfigManager.HideBannersWhenWindowAppears = true;
        ThanksWindow.ShowWindow();
        Assert.False(banner.IsShowing);
        Step(seconds: 1);
        WindowManager.CloseCurrentWindow(instantly: true);
        Assert.True(banner.IsShowing);
        Host.ReportLowMemory();
        Assert.False(banner.IsShowing || AdsManager.IsBannerShowing);
    }

    [Fact]
    public void Who_has_paid_sees_none_but_may_watch_videos()
    {
        UserFlags.HasAdsRemoved = true;
        var lent = PlayedAdvertiser.Lend(new());
        Assert.Equal((null, null, 1), (lent.Banner, lent.Interstitial, lent.Video!.Loads));
        Assert.True(AdsManager.IsRewardedVideoAvailable);
        Options.GameOptions.EnableRewardedVideo = false;
        Assert.Null(PlayedAdvertiser.Lend(new()).Video);
        Assert.True(AdsManager.InitializationCompleted);
    }

    /// <summary>Each way in which a video may go, by what its advertiser tells, and the one answer.</summary>
    [Theory]
    [InlineData("Rewarded Closed", "finished")]
    [InlineData("Rewarded Rewarded Closed Closed", "finished")]
    [InlineData("Closed Rewarded", "cancelled")]
    [InlineData("DisplayFailed Closed", "failed")]
    [InlineData("new player", "cancelled")]
    [InlineData("late new player", "cancelled")]
    [InlineData("no more advertisements", "cancelled")]
    [InlineData("capped", "failed")]
    [InlineData("late LoadFailed Closed", "failed")]
    [InlineData("late Loaded Rewarded Closed", "finished")]
    [InlineData("late silence Loaded", "failed")]
    public void Whoever_asks_for_a_video_hears_one_answer(string course, string answer)
    {
        _ = RestartHandler.Instance;
        var (video, heard) = (advertiser.Video!, new List<string>());
        Tell(video, AdNotice.Loaded);
        List<bool> covered = [];
        AdMediationManager.CoverChanged += covered.Add;
        video.Capped = course == "capped" ? "here" : null;
        video.SetReady(!course.StartsWith("late", StringComparison.Ordinal));
        Ask();
        video.SetReady(true);
        foreach (var step in course.Split(' '))
        {
            if (Enum.TryParse<AdNotice>(step, out var notice))
                Tell(video, notice);
            else if (step == "silence")
                Step(seconds: 21);
        }
        if (course.EndsWith("new player", StringComparison.Ordinal))
            Ads.CancelRewardedVideo();
        if (course == "no more advertisements")
            AdsManager.Kill();
        Step(seconds: 2);
        Assert.Equal([answer], heard);
        Assert.True(RestartHandler.IsArmed);
        Assert.Equal(covered.Count(static isCovered => isCovered), covered.Count(static isCovered => !isCovered));
        Assert.False(AdsManager.IsAdShowing);
        Assert.Equal(answer == "finished" ? 1 : 0, Profile.Instance.Statistics.VideosWatched);

        void Ask() => Ads.ShowRewardedVideo(
            amount => heard.Add(amount == 10 ? "finished" : $"finished with {amount}"), () => heard.Add("failed"), () => heard.Add("cancelled"), "here");
    }

    [Fact]
    public void Who_watches_one_is_shown_no_other()
    {
        List<string> heard = [];
        Ads.ShowRewardedVideo(_ => heard.Add("first"), static () => { });
        Ads.ShowRewardedVideo(_ => heard.Add("second"), static () => { }, () => heard.Add("not now"));
        advertiser.Video!.End(isWatched: true);
        Step(2);
        Assert.Equal(["not now", "first"], heard);
    }

    [Theory]
    [InlineData("", "", "2~755.1142~dv.", "AdMob AppLovin")]
    [InlineData("", "", "1~138", "Liftoff Monetize")]
    [InlineData("", "", "", "")]
    [InlineData("1111", "1011", "", "all")]
    [InlineData("1101", "1011", "2~755", "AdMob")]
    [InlineData("", "", "755.1142", "", "no separator")]
    [InlineData("", "", "3~755.1142", "", "unrecognised version 3")]
    public void Networks_learn_of_the_player_what_he_allows(string purposes, string vendors, string list, string allowed, string? warning = null)
    {
        PlayerPrefsWrapper.SetString("IABTCF_PurposeConsents", purposes);
        PlayerPrefsWrapper.SetString("IABTCF_VendorConsents", vendors);
        PlayerPrefsWrapper.SetString("IABTCF_AddtlConsent", list);
        List<string> warnings = [];
        Host.Log.Written += (_, text, _) => warnings.Add(text);
        Ads.ApplyConsents();
        var given = advertiser.Consents.Where(static network => network.Value).Select(static network => network.Key).ToList();
        Assert.Equal(allowed, given.Count == advertiser.Consents.Count ? "all" : string.Join(' ', given));
        Assert.Equal(allowed == "all", ConsentWrapper.UserGaveConsent);
        Assert.Equal(warning is not null, warnings.Exists(text => text.Contains(warning ?? "", StringComparison.Ordinal)));
    }

    [Fact]
    public void What_an_impression_brings_adds_up()
    {
        foreach (var revenue in new double?[] { 0.25, null, 0.5 })
            advertiser.Video!.Bring(revenue);
        Step(2);
        RemoteConfigManager.DisableAdRevenueTracking = true;
        advertiser.Video!.Bring(1);
        Step(2);
        Assert.Equal(0.75, AdsRevenue.TotalAdRevenue);
    }

    /// <summary>At which of six occasions one was shown.</summary>
    string EnterSix(Action enter)
    {
        var shown = "";
        for (var time = 1; time <= 6; time++)
        {
            var before = advertiser.Interstitial!.Shows;
            enter();
            if (advertiser.Interstitial.Shows > before)
                shown += time;
            advertiser.Interstitial.End(isWatched: false);
            Step(2);
        }
        return shown;
    }

    void Tell(PlayedAd ad, AdNotice notice)
    {
        ad.Tell(notice);
        Step();
    }
}
