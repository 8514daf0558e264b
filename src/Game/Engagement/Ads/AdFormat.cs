/*
 * Tells three kinds of advertisement apart, numbered 0 to 2 in declared order.
 */
namespace Quarvel.Corvane.Ads;

public enum AdFormat
{
    Banner,
    Interstitial,
    RewardedVideo,
}
