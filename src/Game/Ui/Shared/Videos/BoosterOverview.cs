namespace Quarvel.Corvane.Interface;

/// <summary>
/// The boosters and super boosters of the player, side by side. A tap leads to where he gets them; those that he has none of and cannot get
/// do not show.
/// </summary>
public static class BoosterOverview
{
    public static SceneObject Make(SceneObject parent, string trackingLocation)
    {
        var row = Kit.Row(parent, "Boosters", spacing: 8);
        CurrencyDisplay.Add(row, new BoosterDisplay { ShowsNone = AdsManager.IsRewardedVideoAvailable, Opens = () => OpenShop("Booster") });
        CurrencyDisplay.Add(row, new SuperBoosterDisplay { Opens = () => OpenShop("SuperBooster") });
        return row;

        void OpenShop(string button)
        {
            Tracker.Instance.OnBlueprintsBoosterOverviewButtonPressed(button);
            if (!AdsManager.IsRewardedVideoAvailable)
                return;
            Tracker.Instance.OnBlueprintsBoosterShopButton();
            BoosterShopWindow.ShowWindow(trackingLocation);
        }
    }
}
