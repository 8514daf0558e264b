namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Where a push service reaches this device, for systems that have one: it sets <see cref="RegistrationId"/>, and the server hears of it. A desktop
/// has none, and its player is called on his open line.
/// </summary>
public static partial class PushNotifications
{
    const string StoredKey = "tPNotifsRegId";

    public static event Action? On_ReceivedRegistrationId;

    public static string? RegistrationId
    {
        get;
        set
        {
            field = value;
            On_ReceivedRegistrationId?.Invoke();
        }
    }

    public static bool HasRegistrationId => !string.IsNullOrEmpty(RegistrationId);

    /// <summary>The server knows none yet, or an old one.</summary>
    public static bool NeedsServerRegistration => StoredRegistrationId.Length == 0 || StoredRegistrationId != RegistrationId;

    /// <summary>The id that the server has taken last.</summary>
    static string StoredRegistrationId => PlayerPrefsWrapper.GetString(StoredKey);

    /// <summary>After each login, and when the id has changed.</summary>
    public static void HandlePushRegistration()
    {
        if (BAASManager.IsAvailable && HasRegistrationId && NeedsServerRegistration)
            BAASManager.Instance.RegisterPushNotifications(OnDeviceTokenRegisteredOnBAASServer, static _ => { });
    }

    public static void OnDeviceTokenRegisteredOnBAASServer()
    {
        if (RegistrationId is { } id)
            PlayerPrefsWrapper.SetString(StoredKey, id);
    }

    /// <summary>The next login tells it again: the server has asked for that, or somebody else plays here.</summary>
    public static void ForceServerRegistration() => PlayerPrefsWrapper.DeleteKey(StoredKey);
}
