namespace Quarvel.Corvane.Interface;

/// <summary>Brings for a video once more what the player has just been given. It is offered once.</summary>
public sealed class DoubleCurrencyAwardButton : CurrencyVideoButton
{
    string reference = "";

    DoubleCurrencyAwardButton(NormalButton button, string trackingLocation, string adsLocation) : base(button, trackingLocation, adsLocation) { }

    /// <summary>Raised with what has come.</summary>
    public event Action<CurrencyType, int>? OnCurrencyAwarded;

    public static DoubleCurrencyAwardButton Make(SceneObject parent, string trackingLocation, string adsLocation)
    {
        var button = Kit.SecondaryButton(parent, "Windows/Double it", icon: Icon.Video);
        var display = button.Owner.Add(new DoubleCurrencyAwardButton(button, trackingLocation, adsLocation));
        display.SetUnavailable();
        return display;
    }

    /// <param name="reference">By which the server knows the gift, such as "lvl7".</param>
    public void Init(CurrencyType currency, string reference, int amount)
    {
        (Currency, this.reference, Amount) = (currency, reference, amount);
        SetAvailable();
    }

    protected override void Claim(Action<bool> told) => BAASManager.Instance.DoubleCurrencyAward(reference, Amount, Currency, awarded =>
    {
        told(true);
        if (!IsDestroyed)
            OnCurrencyAwarded?.Invoke(Currency, awarded);
    }, Refused(told));
}
