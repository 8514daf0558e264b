namespace Quarvel.Corvane.Interface;

/// <summary>Where a fleet is placed: by dragging and tapping, at random, or from the saved placements.</summary>
public sealed partial class FleetSetupPanel : Panel
{
    static FleetSetupPanelType panelType;
    Grid? grid;
    BattleUnit? _selectedUnit;

    /// <summary>Set by whoever opens the panel; it outlives the panel.</summary>
    public static FleetSetupPanelType fleetSetupPanelType { get => panelType; set => panelType = value; }

    public required bool isLandscape { get; init; }
    public required bool isInGameScene { get; init; }

    /// <summary>Begins the match that was prepared in the menu; the way back leads to it.</summary>
    public Action? StartMatch { get; init; }
    public Action? GoBack { get; init; }

    public BattleUnit? SelectedUnit => _selectedUnit.Alive();

    bool IsHotseat => GameSetup.IsAvailable && GameSetup.Instance.gameType == GameType.MultiPlayerHotSeated;

    public void SetGrid(Grid newGrid) => grid = newGrid;

    public override void PopIn(Action? callback = null)
    {
        base.PopIn(callback);
        buttonStart.IsInteractable = buttonAutoSetup.IsInteractable = true;
        buttonSave.Owner.Active = buttonList.Owner.Active = !IsHotseat;
        grid!.CheckGridRuleCompliance();
        SetSelectedUnit(grid.Owner.GetInTree<BattleUnit>());
        SameFleetSetupWarningDisplay.RaiseOnFleetSetupSelected(grid.GetFleetSetup());
    }

    public override void PopOut(Action? callback = null)
    {
        SelectedUnit?.EnableSelectVisuals(false);
        base.PopOut(callback);
    }

    public void SetSelectedUnit(BattleUnit? unit)
    {
        if (unit is null || unit == SelectedUnit)
            return;
        SelectedUnit?.EnableSelectVisuals(false);
        _selectedUnit = unit;
        unit.EnableSelectVisuals(true);
        ShowShip(unit);
    }

    protected override void OnPopOutCompleted() => currentPanel = null;

    protected override void Enabled()
    {
        BattleUnit.OnUnitTouched += SetSelectedUnit;
        BattleUnit.OnUnitFinishedPlacing += Keep;
    }

    protected override void Disabled()
    {
        BattleUnit.OnUnitTouched -= SetSelectedUnit;
        BattleUnit.OnUnitFinishedPlacing -= Keep;
    }

    /// <summary>Every placement becomes the player's current one; two people at one screen keep theirs to themselves.</summary>
    void Keep(BattleUnit? _)
    {
        var setup = grid!.GetFleetSetup();
        if (!IsHotseat)
            Profile.SetCurrentFleetSetup(setup);
        SameFleetSetupWarningDisplay.RaiseOnFleetSetupSelected(setup);
    }

    void OnButtonAutoSetup()
    {
        grid!.PlaceFleetRandom();
        Keep(null);
    }

    void OnButtonStart()
    {
        BattleUnit.draggedUnit?.SetFinalPosition();
        if (!grid!.IsCurrentSetupValid())
        {
            grid.CheckFleetSetup();
            TextWindow.ShowWindow(Words("Invalid Setup!"), Words("Your setup contains invalid unit positions!"));
            return;
        }
        WindowManager.KillAllWindows();
        buttonStart.IsInteractable = buttonAutoSetup.IsInteractable = false;
        Keep(null);
        if (isInGameScene)
            GameStateManager.Instance.OnSetupButtonStartPressed();
        else
            StartMatch?.Invoke();
    }

    static string Words(string key) => QVHelper.GetLocalizedString(key, "Windows");
}
