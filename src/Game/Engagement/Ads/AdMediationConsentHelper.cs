namespace Quarvel.Corvane.Ads;

/// <summary>
/// Reads what a consent form has stored of the player's answers: a "1" or "0" for each purpose and each vendor, and a list of networks by
/// their numbers, as in "2~755.1142~dv.".
/// </summary>
public static class AdMediationConsentHelper
{
    const string AcStringKey = "IABTCF_AddtlConsent";
    const string PurposeConsentsKey = "IABTCF_PurposeConsents";
    const string VendorConsentsKey = "IABTCF_VendorConsents";
    const char AcStringSeparator = '~';

    static readonly (string Network, string Id)[] networks =
    [
        ("Mediation", "2878"), ("Video", "7823"), ("AdMob", "755"), ("AppLovin", "1142"), ("Mintegral", "2423"), ("Pangle", "3051"),
        ("Liftoff Monetize", "138"),
    ];

    /// <summary>Whether advertisements in general may learn about the player.</summary>
    public static bool BroadConsentGiven { get; private set; }

    /// <summary>To be called again when the player has changed his answers.</summary>
    public static void ApplyGDPRConsents(IAdvertiser? advertiser)
    {
        var list = PlayerPrefsWrapper.GetString(AcStringKey);
        BroadConsentGiven = RemoteConfigManager.OverrideBroadConsent
            ? GoogleConsentManager.HasGivenConsent
            : IsAll(PurposeConsentsKey) || IsAll(VendorConsentsKey);
        advertiser?.SetConsents(networks.ToDictionary(
            static network => network.Network, network => BroadConsentGiven || GetConsentFromAcString(list, network.Id)));

        static bool IsAll(string key) => PlayerPrefsWrapper.GetString(key) is { Length: > 0 } answers && !answers.Contains('0');
    }

    public static bool GetConsentFromAcString(string acString, string acId)
    {
        if (acString.Length == 0)
            return false;
        var parts = acString.Split(AcStringSeparator);
        if (parts.Length < 2)
            Host.Current.Log.Warning($"The list of consents has an unrecognised format (no separator): {acString}");
        else if (parts[0] is not ("1" or "2"))
            Host.Current.Log.Warning($"The list of consents has an unrecognised version {parts[0]}: {acString}");
        else
            return parts[1].Split('.').Contains(acId);
        return false;
    }
}
