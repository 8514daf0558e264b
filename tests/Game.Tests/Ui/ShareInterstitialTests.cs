namespace Quarvel.Corvane.Tests.Ui;

/// <summary>Once in a while the way into the menu leads by an invitation to share the game.</summary>
public sealed class ShareInterstitialTests : GameTest
{
    public ShareInterstitialTests()
    {
        BAASManager.RegisteredBAASId = "ida";
        Invitations.Sheet = PlayerPlateWindow.Sheet;
        UserEventShareInterstitial.Show = static () => ShareInterstitial.ShowWindow("Menu");
    }

    [Fact]
    public void It_takes_every_sixth_place_once_there_is_an_address_to_share()
    {
        Assert.DoesNotContain(true, Visits(8));
        Constants.BaseURL = "https://sea.example/invitation";
        Assert.Equal([true, false, false, false, false, false, true], Visits(7));

        IEnumerable<bool> Visits(int count) => Enumerable.Range(0, count).Select(static _ => UserEventShareInterstitial.HandleEvent()).ToArray();
    }

    [Fact]
    public void Its_way_out_opens_after_five_seconds_and_its_link_names_the_player()
    {
        Constants.BaseURL = "https://sea.example/invitation";
        ShareInterstitial.ShowWindow("Menu");
        Step(seconds: 4);
        Press(Key.Escape);
        Step(seconds: 0.5);
        Assert.IsType<ShareInterstitial>(WindowManager.CurrentWindow);
        Step(seconds: 2);
        Tap("Later");
        Step(seconds: 1);
        Assert.Null(WindowManager.CurrentWindow);

        ShareInterstitial.ShowWindow("Menu");
        Step(seconds: 1);
        Tap("Share");
        StepUntil(static () => WindowManager.CurrentWindow is PlayerPlateWindow, 10, "the player sees what he sends");
        Step(seconds: 1);
        Tap("Copy");
        Assert.EndsWith("\nhttps://sea.example/invitation?referrer=ida&source=interstitial", Host.Platform.Clipboard, StringComparison.Ordinal);
        Assert.False(RestartHandler.IsArmed);
        Tap("Close");
        Step(seconds: 1);
        Assert.True(RestartHandler.IsArmed);
    }
}
