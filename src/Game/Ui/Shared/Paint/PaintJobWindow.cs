namespace Quarvel.Corvane.Interface;

/// <summary>
/// Paints one ship. A tap shows a paint on the ship at once: the player's own it wears from then on, another one it tries on until it is
/// bought.
/// </summary>
public sealed partial class PaintJobWindow : Window<PaintJobWindow, PaintJobWindow.Visit>
{
    Label textHeadline = null!;
    Label textPaintId = null!;
    Label textCount = null!;
    Label warningForcedBlueprintLook = null!;
    Label textMissing = null!;
    ModelView modelView = null!;
    PaintJobListController listController = null!;
    NormalButton buttonPaintFleet = null!;
    PurchasePaintJobButton buttonPurchasePaintJob = null!;

    /// <param name="closed">Hears when the player has finished.</param>
    public static void ShowWindow(Blueprint ship, WindowPriority priority = WindowPriority.None, Action? closed = null) =>
        Open(new Visit(ship) { Tried = WornBy(ship) }, priority, closed);

    protected override void Fill(Visit request)
    {
        textHeadline.Text = request.Ship.GetLocalizedUnitTypeName();
        textNation.Text = request.Ship.GetLocalizedFleetTypeName();
        imageFlag.Owner.Parent!.Active = request.Ship.FleetType != FleetType.Neutral;
        imageFlag.Image = QVHelper.GetCountryFlag(request.Ship.CountryCode!);
        warningForcedBlueprintLook.Owner.Active = Options.GameOptions.EnableForceBlueprintLook;
        modelView.Init(request.Ship, request.Tried.ToString());
        FillList(keepsPlace: WasVisible);
        ShowChoice();
    }

    protected override void PopOut()
    {
        if (!IsClosing)
            listController.PopOut();
        base.PopOut();
    }

    void FillList(bool keepsPlace)
    {
        listController.Init(Asked.Ship, Asked.Tried, WornBy(Asked.Ship), keepsPlace);
        textCount.Text = $"{listController.VisibleOwnedPaintJobsCount} / {PaintJobListController.GetMaxCountOfAllColor}";
    }

    void OnPaintJobChanged(PaintJobCode paint)
    {
        Asked.Tried = paint;
        modelView.ChangePaintJob(paint.ToString());
        if (IsOwned && paint != WornBy(Asked.Ship))
            ShipLooks.Paint(Asked.Ship.UnitType, Asked.Ship.FleetType, Asked.Ship.UniqueBattleUnitId, paint.ToString());
        listController.Choose(paint, WornBy(Asked.Ship));
        ShowChoice();
    }

    /// <summary>What can be done with the paint on the ship: buy it, or give it to the whole fleet.</summary>
    void ShowChoice()
    {
        var (paint, missing) = (Asked.Tried, Price - FreeBlueprintCurrency.Amount);
        textPaintId.Text = PaintJobListController.NameOf(paint);
        buttonPurchasePaintJob.Price = Price;
        buttonPurchasePaintJob.Owner.Active = !IsOwned && missing <= 0;
        textMissing.Text = BAASManager.IsPurseUnknown
            ? Texts.Of("Settings/The server is silent")
            : Texts.Of("Windows/You need {amount} more universal blueprints.", ("amount", QVHelper.GetScoreFormat(missing)));
        textMissing.Owner.Active = !IsOwned && missing > 0;
        buttonPaintFleet.Owner.Active = IsOwned && Profile.Instance.CurrentFleetSetup.CompareUnitsOwnPaintJob(paint.ToString());
    }

    void OnButtonPurchase() => PurchasePaintJobWindow.ShowWindow(Asked.Ship, Asked.Tried);

    void OnButtonPaintFleet() => TextWindow.ShowWindow(
        "", Texts.Of("Windows/title_paintFleet"), [new(Texts.Of("Windows/No"), isClose: true), new(Texts.Of("Windows/Yes"), PaintFleet)],
        priority: WindowPriority.Alert);

    void PaintFleet()
    {
        ShipLooks.PaintFleet(Profile.Instance.CurrentFleetSetupType, Asked.Tried.ToString());
        Notices.Show(Texts.Of("Windows/Your fleet is painted."));
    }

    int Price => new PaintJobData(Asked.Ship.UnitType, Asked.Tried).CostInUniBlueprints;

    bool IsOwned =>
        PaintJobManager.HasPaintJobUnlocked(Asked.Ship.UnitType, Asked.Ship.FleetType, Asked.Ship.UniqueBattleUnitId, Asked.Tried.ToString());

    static PaintJobCode WornBy(Blueprint ship) =>
        PaintJobCode.Read(Blueprint.GetPreferredPaintJobShortCode(ship.UnitType, ship.FleetType, ship.UniqueBattleUnitId)) is { IsKnown: true } worn
        ? worn : default;

    public sealed record Visit(Blueprint Ship)
    {
        /// <summary>The paint that the player sees on the ship.</summary>
        internal PaintJobCode Tried { get; set; }
    }
}
