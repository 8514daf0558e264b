namespace Quarvel.Corvane.Interface;

/// <summary>Brings a fixed amount of a currency for a video, such as tickets for rated matches. Who offers it also counts how often.</summary>
public sealed class AwardRewardedVideoButton : CurrencyVideoButton
{
    int code;
    bool wasWatched;

    AwardRewardedVideoButton(NormalButton button, string trackingLocation, string adsLocation) : base(button, trackingLocation, adsLocation) { }

    /// <summary>Raised after each payment, whichever button has brought it: the currency, the amount and the code.</summary>
    public static event Action<CurrencyType, int, int>? OnCurrencyAwarded;

    public static AwardRewardedVideoButton Make(SceneObject parent, string trackingLocation, string adsLocation)
    {
        var button = Kit.SecondaryButton(parent, icon: Icon.Video, name: "Video");
        var display = button.Owner.Add(new AwardRewardedVideoButton(button, trackingLocation, adsLocation));
        display.SetUnavailable();
        return display;
    }

    /// <param name="code">By which the server knows what it pays.</param>
    public void Init(CurrencyType currency, int code, int amount)
    {
        (Currency, this.code, Amount, wasWatched) = (currency, code, amount, false);
        Button.SetTitle(Texts.Of($"Windows/+{{amount}} {currency}", ("amount", amount)));
        SetAvailable();
    }

    protected override void Claim(Action<bool> told)
    {
        wasWatched = true;
        BAASManager.Instance.AwardRewardedVideo(code, () =>
        {
            told(true);
            RewardedVideoReward.RaiseOnCurrencyAwarded(Currency);
            OnCurrencyAwarded?.Invoke(Currency, Amount, code);
        }, Refused(told));
    }

    /// <summary>A video that was not watched can be tried again.</summary>
    protected override void OnEnded(bool hasCome)
    {
        if (!wasWatched)
            SetAvailable();
    }
}
