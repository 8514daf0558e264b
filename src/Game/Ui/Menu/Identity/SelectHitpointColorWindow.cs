/*
 * Offers marks or colors as tiles, depending on the type in the question, and applies the one
 * tapped. Fill hands the list to BuildMarker or BuildColor, and both give BuildTile what to draw
 * and an action that stores the choice. A tap runs that action, then the callback of the question,
 * and closes the window.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose the mark that his hits wear, or a color for it. A tap is enough.</summary>
public sealed class SelectHitpointColorWindow : Window<SelectHitpointColorWindow, SelectHitpointColorWindow.Question>
{
    const float CellSize = 76;
    Label textHeadline = null!;
    Label textMore = null!;
    RowList list = null!;

    /// <summary>The callback runs when something has been chosen.</summary>
    public static void ShowWindow(HitPointColorWindowType type, Action chosen) => Open(new Question(type, chosen));

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        MainList = list = Kit.Rows(body, cellWidth: CellSize);
        textMore = Kit.Text(body, "Windows/More marks", align: TextAlign.Center, name: "More");
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Question request)
    {
        textHeadline.Text = Texts.Of(request.Type == HitPointColorWindowType.HitPointType ? "Windows/Select Mark" : "Windows/Select Color");
        textMore.Owner.Active = request.Type == HitPointColorWindowType.HitPointType;
        // The next question may be of another type, so the tiles of the last one are removed.
        list.Clear();
        if (request.Type == HitPointColorWindowType.HitPointType)
            list.Add(Profile.Instance.HitMarkers, BuildMarker, CellSize);
        else
            list.Add(Enumerable.Range(0, CustomColorSettings.Count), BuildColor, CellSize);
    }

    void BuildMarker(SceneObject cell, HitMarkerData marker) =>
        BuildTile(cell, $"Mark{marker.Id}", marker.Id, marker.ActiveColorId, marker.Id == Options.CustomizeOptions.HitMarkerId, () => HitMarkerChoice.Wear(marker.Id));

    void BuildColor(SceneObject cell, int color)
    {
        var isActive = Asked.Type == HitPointColorWindowType.ActiveHitPointColor;
        // Active and inactive marks have separate colors, so the worn one is looked up for the
        // type asked.
        var worn = isActive ? Options.CustomizeOptions.IndexHitpointActiveColor : Options.CustomizeOptions.IndexHitpointInactiveColor;
        // Each color, an index from 0 to Count - 1, is shown on the mark the player wears now.
        BuildTile(cell, $"Color{color}", Options.CustomizeOptions.HitMarkerId, color, color == worn, () => HitMarkerChoice.Paint(color, isActive));
    }

    void BuildTile(SceneObject cell, string name, int marker, int color, bool isWorn, Action choose)
    {
        cell.Name = name;
        var tile = Kit.Tray(cell);
        tile.Element!.Fill();
        Kit.Choose(tile, isWorn);
        // Only the question for the inactive color draws inactive marks; the picture is 76 - 16 =
        // 60 large.
        HitPointPicture.Make(tile, marker, color, Asked.Type != HitPointColorWindowType.InactiveHitPointColor, CellSize - 16);
        var chosen = Asked.Chosen;
        tile.Add(new Button()).Clicked += () =>
        {
            // The choice is stored before the callback runs, because a callback such as
            // ShowRewards draws from the stored values.
            choose();
            chosen();
            CloseWindow();
        };
    }

    public sealed record Question(HitPointColorWindowType Type, Action Chosen);
}
