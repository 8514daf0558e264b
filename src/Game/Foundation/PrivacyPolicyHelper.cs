namespace Quarvel.Corvane;

/// <summary>The page on which the makers say what they keep of players.</summary>
public static class PrivacyPolicyHelper
{
    public static bool IsOffered => Constants.PrivacyPolicyURL.Length > 0;
    public static void OpenPrivacyPolicy() => Host.Current.Platform.OpenAddress(Constants.PrivacyPolicyURL);
}
