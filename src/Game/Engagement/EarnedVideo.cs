namespace Quarvel.Corvane.Ads;

/// <summary>A video for which the server pays. It knows by a code what, and how often in a day.</summary>
public static class EarnedVideo
{
    public const int BoosterCode = 1;
    public const int GoldDecorationListCode = 2;
    public const int MoreDailyEventTicketsCode = 3;
    public const int GetEventTicketsCode = 4;

    /// <param name="kind">What is earned, as analytics call it.</param>
    /// <param name="ended">Hears whether the reward has come. If not, the player knows why.</param>
    public static void Watch(int code, string? placement, string kind, string location, Action<bool> ended)
    {
        Tracker.Instance.OnRewardedVideoShow(kind, location);
        AdsManager.ShowRewardedVideo(_ => Claim(), () =>
        {
            AdsManager.ShowVideoFailed();
            Tracker.Instance.OnRewardedVideoFailed(kind, location);
            ended(false);
        }, () => ended(false), placement);

        void Claim()
        {
            ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
            BAASManager.Instance.AwardRewardedVideo(code, () =>
            {
                ProgressIndicatorWindow.Close(instantly: true);
                Tracker.Instance.OnRewardedVideoFinished(kind, location);
                ended(true);
            }, error =>
            {
                ProgressIndicatorWindow.Close(instantly: true);
                ErrorWindow.ShowWindow(error, null);
                ended(false);
            });
        }
    }
}
