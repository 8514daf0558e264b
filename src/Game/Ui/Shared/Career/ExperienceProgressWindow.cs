namespace Quarvel.Corvane.Interface;

/// <summary>The road of experience: all ranks and rewards, the highest at the top, and where the player stands between them.</summary>
public sealed class ExperienceProgressWindow : Window<ExperienceProgressWindow, ExperienceProgressWindow.Request>
{
    /// <summary>The road is long, so it has all of the screen.</summary>
    static readonly WindowSize size = new(new(0.05f, 0.03f), new(0.95f, 0.97f));
    ExperienceProgressListController list = null!;
    bool travels;

    public ExperienceProgressWindow() => ReferenceWidthLandscape = 1000;

    /// <param name="scrollToPosition">Travels from the foot of the road up to the player.</param>
    /// <param name="highlightLatest">Marks what he has reached last.</param>
    public static void ShowWindow(bool scrollToPosition = false, bool highlightLatest = false, WindowPriority priority = WindowPriority.None) =>
        Open(new Request(scrollToPosition, highlightLatest), priority);

    protected override void Build()
    {
        var body = BuildBody(size);
        Kit.Headline(body, "Career/Career");
        list = ExperienceProgressListController.Make(body);
        MainList = list.Rows;
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Request request)
    {
        travels = request.ScrollToPosition && !WasVisible;
        list.DrawContent(Profile.Instance.ExperiencePoints, request.HighlightLatest);
    }

    protected override void OnPopInCompleted()
    {
        if (travels)
            list.Travel();
    }

    public sealed record Request(bool ScrollToPosition, bool HighlightLatest);
}
