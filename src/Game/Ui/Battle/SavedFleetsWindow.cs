/*
 * Lists the fleets the profile holds for one composition and hands the picked one back to the
 * caller. Build makes the empty frame, then Fill takes the composition and callback from the
 * request, reads the list and has Draw make a row for each fleet. The rows' buttons share that one
 * list: they change it in place and write the whole of it back to the profile.
 */
using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>The placements that the player has saved: favourites first, each with its record.</summary>
public sealed class SavedFleetsWindow : Window<SavedFleetsWindow>
{
    const float RowHeight = 96;
    ScrollView list = null!;
    Label textEmpty = null!;
    FleetSetupType composition;
    List<FleetSetup> setups = [];
    Action<FleetSetup>? chosen;

    public static void ShowWindow(FleetSetupType composition, Action<FleetSetup> chosen) => Request(WindowPriority.None, null, composition, chosen);

    /// <summary>
    /// The parameters come untyped and by position, so their order and types must match what
    /// ShowWindow passes. Draw needs the list and the label that Build makes, so Build has to run
    /// first.
    /// </summary>
    protected override void Fill(WindowData request)
    {
        (composition, chosen) = ((FleetSetupType)request.parameters[0]!, (Action<FleetSetup>)request.parameters[1]!);
        setups = Profile.GetFleetSetupList(composition);
        Draw();
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "MY FLEETS", align: TextAlign.Center);
        textEmpty = Kit.Text(body, "Windows/No saved fleets", align: TextAlign.Center);
        list = Kit.List(body);
        BuildButtons(body, count: 0);
    }

    void Draw()
    {
        // ToArray takes a copy, because destroying rows while walking the live children could
        // upset the walk.
        foreach (var old in list.Content!.Owner.Children.ToArray())
            old.Destroy();
        textEmpty.Owner.Active = setups.Count == 0;
        // The sort is stable, so fleets of equal standing keep their saved order, and setups
        // itself is not reordered.
        foreach (var setup in setups.OrderByDescending(static setup => setup.IsFavourite))
            AddRow(setup);
    }

    void AddRow(FleetSetup setup)
    {
        var row = Kit.Tray(list.Content!.Owner, height: RowHeight, name: setup.title ?? "Fleet");
        row.Add(new Row { Spacing = Look.Gap, Padding = new(10, 8, 10, 8), Stretches = false, Align = new(0, 0.5f) });
        Kit.Box(row, "Map", RowHeight - 16, RowHeight - 16).Add(new FleetSetupPattern { Fleet = setup });
        var texts = Kit.Column(row, "Texts", 2).Sized(share: 1);
        Kit.Typed(texts, setup.title ?? "");
        Kit.Note(texts, text: setup.GamesTotal == 0 ? Kit.Translate("Windows/Never sailed") : QVHelper.GetLocalizedString(
            "{won} won, {lost} lost", new Dictionary<string, string?> { ["{won}"] = Number(setup.Wins), ["{lost}"] = Number(setup.Losses) }, null));
        var star = Kit.SquareButton(row, Icon.Star, name: "Favourite");
        Dress();
        star.Clicked += () =>
        {
            // The star changes colour at once, but the row moves up or down only at the next Draw.
            setup.IsFavourite = !setup.IsFavourite;
            Dress();
            Profile.SetFleetSetupList(setups, composition);
        };
        Kit.SquareButton(row, Icon.Trash, () =>
        {
            // The list is saved before the redraw, and Draw also brings up the empty text when the
            // last fleet goes.
            setups.Remove(setup);
            Profile.SetFleetSetupList(setups, composition);
            Draw();
        }, "Delete");
        row.Add(new Button()).Clicked += () =>
        {
            chosen?.Invoke(setup);
            CloseWindow();
        };

        void Dress() => star.imageIcon!.Tint = setup.IsFavourite ? Look.Gold : Look.Text;
        static string Number(int value) => value.ToString("N0", CultureInfo.CurrentCulture);
    }
}

public sealed partial class WindowManager
{
    public static SavedFleetsWindow SavedFleetsWindow => Get<SavedFleetsWindow>();
}
