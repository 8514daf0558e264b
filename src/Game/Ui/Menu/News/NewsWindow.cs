namespace Quarvel.Corvane.Interface;

/// <summary>All news, each a line that opens to more, and below them the other games of the house.</summary>
public sealed class NewsWindow : Window<NewsWindow>
{
    NewsListController listController = null!;

    public NewsWindow() => ReferenceWidthLandscape = 800;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "News", align: TextAlign.Center);
        var list = Kit.List(body).Content!.Owner;
        listController = Kit.Column(list, "News").Add(new NewsListController());
        MoreGamesOpenCloseToggle.Make(list);
        BuildButtons(body, count: 0);
    }

    protected override void Fill() => listController.Init();
}
