using Quarvel.Corvane.Customization;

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
        PaintJobManager.Forget();
        foreach (var code in new[] { "P1_V0", "P1_V3", "P2_V0", "P5_V0", "P4_V0" })
            PaintJobManager.AddPaintJobId(UnitType.Cruiser, FleetType.US, 0, code, isNew: code == "P5_V0");
        Profile.Instance.Blueprints.GetOrAdd((UnitType.Cruiser, FleetType.US, 0), static () => new(UnitType.Cruiser, FleetType.US)).Complete();
    }

    /// <summary>The ship wears a paint of the player's.</summary>
    public IEnumerator<Wait> Paint()
    {
        Cruiser.PreferredPaintJobShortCode = "P4_V0";
        PaintJobWindow.ShowWindow(Cruiser, WindowPriority.Alert);
        yield return Wait.Seconds(1);
    }

    public void BuyPaint() => PurchasePaintJobWindow.ShowWindow(Cruiser, new(PaintJobType.Camouflage, 2));

    static Blueprint Cruiser => Profile.GetBlueprint(UnitType.Cruiser, FleetType.US, 0)!;
}
