namespace Quarvel.Corvane.Interface;

/// <summary>Who could take the place of a ship on the board: every ship of its kind that the player has, then those that he is building.</summary>
public sealed class UnitSelectionWindow : Window<UnitSelectionWindow, UnitSelectionWindow.Place>
{
    Label textHeadline = null!;
    RowList list = null!;

    public UnitSelectionWindow() => ReferenceWidthLandscape = 640;

    public static void ShowWindow(FleetSetupType composition, BattleUnit unit) => Open(new Place(composition, unit.UnitType, unit.UnitId));

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        textHeadline = Kit.Headline(body, text: "", align: TextAlign.Center);
        MainList = list = Kit.Rows(body);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Place request)
    {
        var sailing = request.Customization.Ship;
        textHeadline.Text = new Blueprint(request.UnitType, FleetType.Neutral, 0).GetLocalizedUnitTypeName();
        list.Clear();
        // Who sails there comes first.
        var ships = Blueprint.GetAvailableBlueprints(request.UnitType, Blueprint.BlueprintsIsCompletedDescending)
            .OrderByDescending(ship => ship.Key == sailing);
        list.Add(ships, (row, ship) => row.Add(new UnitListEntry { Blueprint = ship, IsSelected = ship.Key == sailing, Selected = OnEntrySelected }),
            UnitListEntry.Height);
    }

    void OnEntrySelected(Blueprint ship)
    {
        ship.Experience.CheckAndUpdateRewards();
        ShipLooks.Equip(Asked.Composition, ship.UnitType, Asked.UnitId, ship.FleetType, ship.UniqueBattleUnitId);
        Tracker.Instance.OnUnitChanged(GameStateManager.IsAvailable ? "PreGame" : "YourFleet");
        CloseWindow();
    }

    public sealed record Place(FleetSetupType Composition, UnitType UnitType, int UnitId)
    {
        internal UnitCustomization Customization => Profile.GetFleetCustomization(Composition)!.GetUnitCustomization(UnitType, UnitId)!;
    }
}
