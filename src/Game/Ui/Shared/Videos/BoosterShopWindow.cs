namespace Quarvel.Corvane.Interface;

/// <summary>Offers a booster for a video. It is told from which screen, for analytics.</summary>
public sealed class BoosterShopWindow : Window<BoosterShopWindow, string>
{
    BoosterListEntry booster = null!;

    public static void ShowWindow(string trackingLocation, WindowPriority priority = WindowPriority.None) => Open(trackingLocation, priority);

    protected override void Build()
    {
        var body = BuildBody();
        Kit.Headline(body, "Windows/Boosters", align: TextAlign.Center);
        booster = Kit.Box(body, "Booster").Add(new BoosterListEntry());
        BuildButtons(body, count: 0);
        BlueprintBoost.On_BoosterCountChanged += InitializeBoosters;
    }

    protected override void Fill(string request)
    {
        booster.TrackingLocation = request;
        InitializeBoosters();
    }

    protected override void Destroyed() => BlueprintBoost.On_BoosterCountChanged -= InitializeBoosters;

    void InitializeBoosters()
    {
        booster.Owner.Active = AdsManager.IsRewardedVideoAvailable;
        booster.Init();
    }
}
