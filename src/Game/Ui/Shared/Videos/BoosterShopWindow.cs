namespace Quarvel.Corvane.Interface;

/// <summary>Offers what videos add to later finds: a booster, or an hour of more blueprints. It is told from which screen, for analytics.</summary>
public sealed class BoosterShopWindow : Window<BoosterShopWindow, string>
{
    BoosterListEntry booster = null!;
    BonusHourEntry hour = null!;

    /// <summary>Both offers stand side by side on a wide screen.</summary>
    public BoosterShopWindow() => ReferenceWidthLandscape = 1000;

    public static void ShowWindow(string trackingLocation, WindowPriority priority = WindowPriority.None) => Open(trackingLocation, priority);

    protected override void Build()
    {
        var body = BuildBody();
        Kit.Headline(body, "Windows/Boosters", align: TextAlign.Center);
        var offers = Kit.Panes(body, "Offers");
        booster = Kit.Pane(offers, "Booster").Add(new BoosterListEntry());
        hour = Kit.Pane(offers, "Hour").Add(new BonusHourEntry());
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
        booster.Owner.Active = hour.Owner.Active = AdsManager.IsRewardedVideoAvailable;
        booster.Init();
        hour.Refresh();
    }
}
