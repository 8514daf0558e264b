namespace Brinewake.Gallery.Halls;

/// <summary>Where ships are painted.</summary>
public sealed class Paints : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
        MadeUp.Earn();
        FreeBlueprintCurrency.Set(1240);
        AchievementsManager.UnlockedAchievements = [.. AchievementsManager.UnlockedAchievements, AchievementType.FreshPaint];
        foreach (var code in new[] { "P3_V0", "P4_V4", "P6_V1", "P8_V0" })
            PaintJobManager.Owned.Add(UnitType.Cruiser, FleetType.US, 0, code);
        PaintJobManager.New.Add(UnitType.Cruiser, FleetType.US, 0, "P8_V0");
        Profile.Instance.Blueprints.GetOrAdd((UnitType.Cruiser, FleetType.US, 0), static () => new(UnitType.Cruiser, FleetType.US)).Complete();
    }

    /// <summary>The captain tries on a paint that he could buy.</summary>
    public IEnumerator<Wait> Paint()
    {
        Cruiser.PreferredPaintJobShortCode = "P4_V4";
        PaintJobFilter.Filter = PaintJobFilterType.Special;
        PaintJobWindow.ShowWindow(Cruiser, WindowPriority.Alert);
        yield return Wait.Seconds(1);
        Host.Current.Scenes.FindObject(static part => part.Path.EndsWith("P4_V0/Swatch", StringComparison.Ordinal))!.Get<Button>()!.Click();
        yield return Wait.Seconds(1);
    }

    public IEnumerator<Wait> WonShip()
    {
        WonShipWindow.ShowWindow(new Blueprint(UnitType.Cruiser, FleetType.Italian) { CurrentAmount = 444 }, 456);
        // Her pictures come from a worker, sooner or later.
        yield return Wait.While(static () => Host.Current.Scenes.FindObject("Equip") is null);
        yield return Wait.Seconds(2);
    }

    public void BuyPaint() => PurchasePaintJobWindow.ShowWindow(Cruiser, new(PaintJobType.Camouflage, 2));

    /// <summary>On the board, for the ship that is chosen there.</summary>
    public IEnumerator<Wait> PaintList()
    {
        ShipLooks.Equip(FleetSetupType.Standard, UnitType.Cruiser, 0, FleetType.US, 0);
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.Extern;
        StartInterfaceManager.OpenPanel<FleetSetupPanel>();
        yield return For<FleetSetupPanel>();
        ((FleetSetupPanel)Panel.CurrentPanel!)
            .SetSelectedUnit(Host.Current.Scenes.FindAll<BattleUnit>().First(static unit => unit.UnitType == UnitType.Cruiser));
        Host.Current.Scenes.FindObject(static part => part.Path.EndsWith("Ship/Paint", StringComparison.Ordinal))!.Get<Button>()!.Click();
        yield return Wait.Seconds(1);
    }

    static Blueprint Cruiser => Profile.GetBlueprint(UnitType.Cruiser, FleetType.US, 0)!;
}
