namespace Quarvel.Corvane.Interface;

/// <summary>All ships side by side, in the order that the player chooses. Another tap on an order turns it around.</summary>
public sealed class BlueprintsExtendedWindow : Window<BlueprintsExtendedWindow, BlueprintsExtendedWindow.Collection>
{
    const float CardWidth = 168;
    readonly List<(NormalButton Button, IComparer<Blueprint> Descending, IComparer<Blueprint> Ascending)> orders = [];
    RowList list = null!;

    public BlueprintsExtendedWindow() => ReferenceWidthLandscape = 1000;

    public static void ShowWindow(List<Blueprint> listBlueprints, WindowPriority priority = WindowPriority.None) =>
        Open(new Collection(listBlueprints), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fullscreen);
        var order = Kit.Row(body, "Order", Look.ButtonHeight);
        AddOrder("Windows/Most blueprints", Blueprint.BlueprintsAmountComparerDescending, Blueprint.BlueprintsAmountComparerAscending);
        AddOrder("Windows/By nation", Blueprint.BlueprintsFleetTypeNameComparerDescending, Blueprint.BlueprintsFleetTypeNameComparerAscending);
        AddOrder("Windows/By size", Blueprint.BlueprintsMaxAmountComparerDescending, Blueprint.BlueprintsMaxAmountComparerAscending);
        MainList = list = Kit.Rows(body, spacing: Look.Gap, cellWidth: CardWidth);
        BuildButtons(body, count: 0);

        void AddOrder(string term, IComparer<Blueprint> descending, IComparer<Blueprint> ascending)
        {
            var button = Kit.OptionButton(order, term);
            orders.Add((button, descending, ascending));
            button.Clicked += () =>
            {
                Asked.Order = Asked.Order == descending ? ascending : descending;
                Draw();
            };
        }
    }

    protected override void Fill(Collection request) => Draw();

    void Draw()
    {
        foreach (var (button, descending, ascending) in orders)
            button.SetToggleButton(Asked.Order == descending || Asked.Order == ascending);
        list.Clear();
        list.Add(
            Asked.Ships.Order(Asked.Order ?? Blueprint.BlueprintsAmountComparerDescending),
            (row, ship) => row.Add(new BlueprintCard { Ship = ship, Chosen = Choose }), BlueprintCard.Height);
    }

    void Choose(Blueprint ship)
    {
        CloseWindow();
        BlueprintsPanel.ShowShip(ship);
    }

    public sealed record Collection(List<Blueprint> Ships)
    {
        /// <summary>None before the player has chosen one.</summary>
        internal IComparer<Blueprint>? Order { get; set; }
    }
}
