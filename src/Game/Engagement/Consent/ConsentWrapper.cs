namespace Quarvel.Corvane.Ads;

/// <summary>What the settings know of the player's consent.</summary>
public static class ConsentWrapper
{
    public static bool IsShowConsentManagementPlatformSectionInSettings => GoogleConsentManager.IsConsentRequired;
    public static bool UserGaveConsent => AdMediationConsentHelper.BroadConsentGiven;

    /// <param name="onComplete">Hears whether there may be advertisements now.</param>
    public static void ShowConsentForm(Action<bool> onComplete) => GoogleConsentManager.ShowPrivacyOptionsForm(() =>
    {
        AdsManager.Existing?.ApplyConsents();
        onComplete(GoogleConsentManager.HasGivenConsent);
    });
}
