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
            TextWindow.ShowWindow(
                Texts.Of("Windows/Limit reached!"),
                Texts.Of("Windows/You already reached the limit of {limit} per list!", ("limit", Constants.MaxFleetSetups)));
        }
        else if (!grid.IsCurrentSetupValid())
            TellInvalidSetup();
        else if (saved.Exists(setup.CompareIsSame))
            TextWindow.ShowWindow(Texts.Of("Windows/Already exists!"), Texts.Of("Windows/This setup is already in your list!"));
        else
        {
            TextInputWindow.ShowWindow(
                Texts.Of("Windows/Name Fleet Setup"), Texts.Of("Windows/Please enter a name for this fleet setup!"), Texts.Of("Windows/My fleet"),
                title =>
                {
                    setup.Title = string.IsNullOrWhiteSpace(title) ? Texts.Of("Windows/My fleet") : title.Trim();
                    saved.Insert(0, setup);
                    Profile.SetFleetSetupList(saved, setup.FleetSetupType);
                    Profile.SetCurrentFleetSetup(setup);
                    Notices.Show(Texts.Of("Windows/{name} is saved", ("name", Markup.Escape(setup.Title))));
                }, LongestTitle, WindowPriority.None);
        }
    }

    void ShowFleetList() => SavedFleetsWindow.ShowWindow(grid!.GetFleetSetup().FleetSetupType, setup =>
    {
        grid.PlaceFleet(new FleetSetup(setup), isLocalPlayer: true, keepInBounds: true);
        Keep(null);
    });
}
