namespace Quarvel.Corvane.Interface;

/// <summary>The player's medals, among them those still to win; or some given ones, such as another player's or those of a match.</summary>
public sealed class MedalsWindow : Window<MedalsWindow, MedalsWindow.Request>
{
    MedalsListController listController = null!;
    Label textCount = null!;
    SceneObject emptiness = null!;

    public MedalsWindow() => ReferenceWidthLandscape = 1000;

    /// <param name="listMedals">Shows these alone; without them all that the player has or can win.</param>
    public static void ShowWindow(WindowPriority priority = WindowPriority.None, IReadOnlyList<Medal>? listMedals = null) =>
        Open(new Request(listMedals), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        var header = Kit.Row(body, "Header");
        Kit.Headline(header, "Medals").Sized(0, share: 1);
        textCount = Kit.Figure(header, align: TextAlign.Right, name: "Count").Sized(110);
        textCount.Tint = Look.Gold;
        emptiness = Kit.Text(body, "Medals/None yet", name: "Nothing").Owner;
        listController = MedalsListController.Make(body);
        MainList = listController.Rows;
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Request request)
    {
        if (request.Medals is { } medals)
            listController.DrawContent(medals, showHidden: false);
        else
            listController.DrawContent();
        var shown = listController.Rows.Count;
        emptiness.Active = shown == 0;
        textCount.Text = request.Medals is null ? $"{Medal.SortedMedals.Count(Profile.Instance.Medals.Has)} / {shown}" : "";
    }

    public sealed record Request(IReadOnlyList<Medal>? Medals);
}
