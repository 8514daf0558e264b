namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player color his hits: on ships that float, or on those that have sunk. A tap is enough.</summary>
public sealed class SelectHitpointColorWindow : Window<SelectHitpointColorWindow, SelectHitpointColorWindow.Question>
{
    const float CellSize = 76;
    RowList list = null!;

    /// <summary>The callback runs when a color has been chosen.</summary>
    public static void ShowWindow(bool isActive, Action chosen) => Open(new Question(isActive, chosen));

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Select Color", align: TextAlign.Center);
        list = Kit.Rows(body, cellWidth: CellSize);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Question request)
    {
        list.Clear();
        var worn = request.IsActive ? Options.CustomizeOptions.IndexHitpointActiveColor : Options.CustomizeOptions.IndexHitpointInactiveColor;
        list.Add(Enumerable.Range(0, CustomColorSettings.Count), (cell, color) =>
        {
            cell.Name = $"Color{color}";
            var tile = Kit.Tray(cell);
            tile.Element!.Fill();
            Kit.Choose(tile, color == worn);
            HitPointPicture.Make(tile, Options.CustomizeOptions.HitMarkerId, color, request.IsActive, CellSize - 16);
            tile.Add(new Button()).Clicked += () =>
            {
                HitMarkerChoice.Paint(color, request.IsActive);
                request.Chosen();
                CloseWindow();
            };
        }, CellSize);
    }

    public sealed record Question(bool IsActive, Action Chosen);
}
