namespace Quarvel.Corvane.Ads;

/// <summary>Where an advertisement may come between.</summary>
public enum InterstitialPlacement
{
    EnterStartScene = 0,
    NavBarButton = 1,
    RematchSinglePlayer = 2,
    RematchPlayWithFriends = 3,

    /// <summary>Between strangers none ever shows.</summary>
    RematchQuickMatch = 4,
}
