namespace Quarvel.Corvane.Ads;

/// <summary>A video for which the player gets something. If that does not come, he hears why.</summary>
/// <param name="Kind">What it brings, as analytics call it.</param>
/// <param name="Location">Which screen offers it, for analytics.</param>
/// <param name="Placement">Of <see cref="AdsPlacements.RewardedVideo"/>; without one it may be seen as often as he likes.</param>
public sealed record VideoOffer(string Kind, string Location, string? Placement, VideoGift Gift)
{
    /// <summary>The ship for which it is; none when it is for no particular one.</summary>
    public Blueprint? Ship { get; init; }

    /// <summary>For a reward that the game gives by itself.</summary>
    /// <param name="ended">Hears whether the reward has come.</param>
    public void Watch(Action reward, Action<bool>? ended = null) => Watch(told =>
    {
        reward();
        told(true);
    }, ended);

    /// <summary>For a reward that the server pays. It knows by a code what, and how often in a day.</summary>
    public void Watch(int code, Action<bool> ended) => Watch(told =>
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.AwardRewardedVideo(code, () =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            told(true);
        }, error =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            ErrorWindow.ShowWindow(error, null);
            told(false);
        });
    }, ended);

    /// <param name="claim">Fetches the reward, and says whether it has come.</param>
    public void Watch(Action<Action<bool>> claim, Action<bool>? ended = null)
    {
        Tracker.Instance.OnRewardedVideoShow(Kind, Location);
        AdsManager.Instance.ShowRewardedVideo(
            _ => claim(hasCome =>
            {
                if (hasCome)
                    Tracker.Instance.OnRewardedVideoFinished(Kind, Location, Ship);
                ended?.Invoke(hasCome);
            }),
            () =>
            {
                AdsManager.ShowVideoFailed();
                Tracker.Instance.OnRewardedVideoFailed(Kind, Location);
                ended?.Invoke(false);
            },
            () => ended?.Invoke(false), Placement, Gift);
    }
}
