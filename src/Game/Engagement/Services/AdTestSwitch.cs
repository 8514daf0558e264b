namespace Quarvel.Corvane.Ads;

/// <summary>For an advertiser who brings a screen of his own on which his advertisements are tried.</summary>
public sealed class AdTestSwitch : Component
{
    public static void HandleMediationTestSuiteDismissed() => Host.Current.Log.Info("HandleMediationTestSuiteDismissed event received");
}
