namespace Quarvel.Corvane.Interface;

/// <summary>The tab of the ships that the player has, and of those that he is building.</summary>
public sealed class BlueprintsPanel : Panel
{
    static bool isShipChosen;
    BlueprintCountryOverview overview = null!;

    public override string? TrackingId => "Blueprints";

    /// <summary>Leads from a list to one of its ships.</summary>
    public static void ShowShip(Blueprint ship)
    {
        BlueprintCountryOverview.Choose(ship);
        if (CurrentPanel is BlueprintsPanel panel)
            panel.overview.Init();
        else
        {
            isShipChosen = true;
            StartInterfaceManager.OpenTab(typeof(BlueprintsPanel));
        }
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(false);
        base.PopIn(callback);
        if (!isShipChosen && !IsReturning)
            BlueprintCountryOverview.ChooseNews();
        isShipChosen = false;
        overview.Init();
    }

    protected override void Build() => overview = Kit.Box(Owner, "Overview").Add(new BlueprintCountryOverview { IsWide = IsLandscape });
}
