using System.Globalization;

namespace Quarvel.Corvane.Interface;

public sealed partial class FleetSetupPanel
{
    internal const int LongestTitle = 18;

    /// <summary>Keeps the placement under a name, when it is a new and valid one.</summary>
    void SaveFleetSetup()
    {
        var setup = grid!.GetFleetSetup();
        var saved = Profile.GetFleetSetupList(setup.FleetSetupType);
        if (saved.Count >= Constants.MaxFleetSetups)
        {
            var limit = new Dictionary<string, string?> { ["{limit}"] = Constants.MaxFleetSetups.ToString(CultureInfo.CurrentCulture) };
            TextWindow.ShowWindow(
                Words("Limit reached!"), QVHelper.GetLocalizedString("You already reached the limit of {limit} per list!", limit, "Windows") ?? "");
        }
        else if (!grid.IsCurrentSetupValid())
            TextWindow.ShowWindow(Words("Invalid Setup!"), Words("Your setup contains invalid unit positions!"));
        else if (saved.Exists(setup.CompareIsSame))
            TextWindow.ShowWindow(Words("Already exists!"), Words("This setup is already in your list!"));
        else
        {
            TextInputWindow.ShowWindow(
                Words("Name Fleet Setup"), Words("Please enter a name for this fleet setup!"), Words("My fleet"), title =>
                {
                    if (string.IsNullOrWhiteSpace(title))
                        return;
                    setup.Title = title.Trim();
                    saved.Insert(0, setup);
                    Profile.SetFleetSetupList(saved, setup.FleetSetupType);
                    Profile.SetCurrentFleetSetup(setup);
                }, LongestTitle, WindowPriority.None);
        }
    }

    void ShowFleetList() => SavedFleetsWindow.ShowWindow(grid!.GetFleetSetup().FleetSetupType, setup =>
    {
        grid.PlaceFleet(new FleetSetup(setup), isLocalPlayer: true, keepInBounds: true);
        Keep(null);
    });
}
