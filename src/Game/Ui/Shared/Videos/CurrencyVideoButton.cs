namespace Quarvel.Corvane.Interface;

/// <summary>
/// A button that brings money for a video. It goes while the video runs. Where there are no videos it never shows, whoever offers it.
/// </summary>
public abstract class CurrencyVideoButton(NormalButton button, string trackingLocation, string adsLocation) : Component
{
    public int Amount { get; protected set; }
    protected CurrencyType Currency { get; set; }
    protected NormalButton Button => button;

    public void SetAvailable() => Owner.Active = AdsManager.IsRewardedVideoAvailable;
    public void SetUnavailable() => Owner.Active = false;

    public void WatchVideo()
    {
        SetUnavailable();
        new VideoOffer(Currency.ToString(), trackingLocation, adsLocation, VideoGift.Of(Currency, Amount))
            .Watch(Claim, this.WhileAlive<bool>(OnEnded));
    }

    /// <summary>Asks the server to pay, and says whether it has.</summary>
    protected abstract void Claim(Action<bool> told);

    protected virtual void OnEnded(bool hasCome) { }

    protected override void Created() => button.Clicked += WatchVideo;

    /// <summary>The server would not pay.</summary>
    protected static Action<ErrorDetails> Refused(Action<bool> told) => error =>
    {
        ErrorWindow.ShowWindow(error, null);
        told(false);
    };
}
