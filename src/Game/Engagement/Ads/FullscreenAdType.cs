namespace Quarvel.Corvane.Ads;

public enum FullscreenAdType
{
    None = 0,
    Interstitial = 1,
    RewardedVideo = 2,
}
