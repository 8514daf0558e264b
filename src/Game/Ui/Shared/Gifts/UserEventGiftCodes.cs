namespace Quarvel.Corvane.UserEvents;

/// <summary>Codes that bring a gift. The button for them shows while the server has one.</summary>
public static class UserEventGiftCodes
{
    /// <summary>Raised before the change.</summary>
    public static event Action<bool>? OnGiftCodeAvailabilityChanged;

    public static LiveValue<bool> Availability { get; } = new(
        static () => GiftCodesAvailable, static told => OnGiftCodeAvailabilityChanged += told, static told => OnGiftCodeAvailabilityChanged -= told);

    public static bool GiftCodesAvailable
    {
        get;
        set
        {
            if (field != value)
                OnGiftCodeAvailabilityChanged?.Invoke(value);
            field = value;
        }
    }

    public static void HandleEnterGiftCode() => TextInputWindow.ShowWindow(
        Texts.Of("Windows/hl_giftCodeWindow"), Texts.Of("Windows/desc_giftCodeWindow"), "", SubmitGiftCode, 0, WindowPriority.None);

    /// <summary>The gift itself then shows like all that the player gets.</summary>
    public static void SubmitGiftCode(string code)
    {
        if (string.IsNullOrWhiteSpace(code))
            return;
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.SubmitGiftCode(code, (status, gift) =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            if (status == Brinewake.Wire.SubmitGiftCode.Outcome.Valid && gift is not null)
            {
                Gifts.Receive(gift);
                Tracker.Instance.OnReceivedGiftViaGiftCode(code);
            }
            else
                TextWindow.ShowWindow(
                    Texts.Of("System/Error Message"), Localization.Current.Find("System/giftCodeError_" + status) ?? Markup.Escape(status));
        }, static error =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            ErrorWindow.ShowWindow(error, null);
        });
    }
}
