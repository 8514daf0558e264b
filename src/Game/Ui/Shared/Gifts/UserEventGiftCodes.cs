namespace Quarvel.Corvane.UserEvents;

/// <summary>Codes that bring a gift. The button for them shows while the server has one.</summary>
public static class UserEventGiftCodes
{
    /// <summary>Raised before the change.</summary>
    public static event Action<bool>? OnGiftCodeAvailabilityChanged;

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
}
