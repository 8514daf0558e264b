namespace Quarvel.Corvane.Interface;

/// <summary>The placements that the player has saved, each with its record; one tap puts one on the board.</summary>
public sealed class SavedFleetsWindow : Window<SavedFleetsWindow, SavedFleetsWindow.Choice>
{
    const float RowHeight = 96;
    readonly Dictionary<FleetSetupSortType, NormalButton> sortButtons = [];
    RowList list = null!;
    Label textEmpty = null!;
    FleetSetupListController? controller;

    public static void ShowWindow(FleetSetupType composition, Action<FleetSetup> chosen) =>
        Open(new Choice(new FleetSetupListController(composition), chosen, Profile.GetCurrentFleetSetup(composition)));

    protected override void Fill(Choice request)
    {
        controller?.Changed -= Draw;
        controller = request.Fleets;
        controller.Changed += Draw;
        Draw();
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "MY FLEETS", align: TextAlign.Center);
        var order = Kit.Row(body, "Order", Look.ButtonHeight);
        AddOrder(FleetSetupSortType.None, "Windows/Newest");
        AddOrder(FleetSetupSortType.WinRate, "Windows/Victories");
        AddOrder(FleetSetupSortType.TotalGames, "Windows/Battles");
        AddOrder(FleetSetupSortType.Name, "Windows/Name");
        textEmpty = Kit.Text(body, text: "", align: TextAlign.Center, name: "Empty");
        MainList = list = Kit.Rows(body);
        BuildButtons(body, count: 0);

        void AddOrder(FleetSetupSortType type, string term) =>
            sortButtons[type] = Kit.OptionButton(order, term, () => controller!.SortBy(type), name: type.ToString());
    }

    void Draw()
    {
        list.Clear();
        foreach (var (type, button) in sortButtons)
            button.SetToggleButton(type == FleetSetupListController.CurrentSortType);
        var setups = controller!.Sorted.ToList();
        textEmpty.Text = Texts.Of("Windows/No saved fleets", ("fleet", LocalizeHelper.Localize(Asked.Current.FleetSetupType)));
        textEmpty.Owner.Active = setups.Count == 0;
        list.Add(setups, BuildRow, RowHeight);
    }

    void BuildRow(SceneObject row, FleetSetup setup)
    {
        Kit.DressEntry(row);
        var title = row.Name = setup.Title ?? "";
        Kit.Box(row, "Map", RowHeight - 16, RowHeight - 16).Add(new FleetSetupPattern { Fleet = setup });
        var texts = Kit.Column(row, "Texts", 2).Sized(share: 1);
        var name = Kit.Typed(texts, title);
        (name.Tint, name.Overflow) = (setup.CompareIsSame(Asked.Current) ? Look.Action : Look.Text, TextOverflow.Shrink);
        var record = Kit.Note(texts, text: FleetSetupStats.TellShort(setup), name: "Record");
        (record.Wraps, record.Overflow) = (false, TextOverflow.Shrink);
        var star = Kit.SquareButton(row, Icon.Star, () => controller!.ToggleFavourite(setup), "Favourite").Explained("Windows/Favourites come first");
        star.ImageIcon!.Tint = setup.IsFavourite ? Look.Gold : Look.Text;
        Kit.SquareButton(row, Icon.Edit, () => AskForTitle(setup), "Rename").Explained("Windows/Rename");
        Kit.SquareButton(row, Icon.Trash, () => AskToDelete(setup), "Delete").Explained("Windows/Delete");
        row.Add(new Button()).Clicked += () =>
        {
            Asked.Chosen(setup);
            CloseWindow();
        };
    }

    void AskForTitle(FleetSetup setup)
    {
        var owner = controller!;
        TextInputWindow.ShowWindow(
            Texts.Of("Windows/Name Fleet Setup"), Texts.Of("Windows/Please enter a name for this fleet setup!"), setup.Title ?? "",
            title => owner.Rename(setup, title), FleetSetupPanel.LongestTitle, WindowPriority.Alert);
    }

    void AskToDelete(FleetSetup setup)
    {
        var owner = controller!;
        var question = Texts.Of("Windows/Do you want to delete the {title} fleet setup?", ("title", setup.Title));
        TextWindow.ShowWindow(
            Texts.Of("Windows/Delete Fleet Setup"), question,
            [
                new TextButtonData(Texts.Of("Windows/No"), isClose: true),
                new TextButtonData(Texts.Of("Windows/Delete"), () => owner.Delete(setup)) { IsFinal = true },
            ],
            priority: WindowPriority.Alert);
    }

    public sealed record Choice(FleetSetupListController Fleets, Action<FleetSetup> Chosen, FleetSetup Current);
}
