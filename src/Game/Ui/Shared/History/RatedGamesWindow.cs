namespace Quarvel.Corvane.Interface;

/// <summary>For the people behind the game: the quick matches that count for a player this week, and how often he has met whom in them.</summary>
public sealed class RatedGamesWindow : Window<RatedGamesWindow, RatedGamesWindow.Request>
{
    AwaitedContent content = null!;
    RatedGamesListController listController = null!;

    public RatedGamesWindow() => ReferenceWidthLandscape = 1060;

    /// <param name="profileId">None for the player's own.</param>
    public static void ShowWindow(string? profileId, WindowPriority priority) => Open(new Request(profileId), priority);

    protected override void Build()
    {
        var body = BuildBody(new(new(0.03f, 0.04f), new(0.97f, 0.96f)));
        Kit.Headline(body, "History/Matches that count this week");
        content = AwaitedContent.Make(body);
        listController = new RatedGamesListController(Kit.Rows(content.Content, "Games"));
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Request request)
    {
        if ((request.ProfileId ?? Profile.UniqueId) is not { } id || (request.ProfileId is null && QuickMatchSettings.QualificationInProgress))
        {
            Explain();
            return;
        }
        content.ShowLoading();
        BAASManager.Instance.GetRankedGames(id, this.WhileAlive<GetRankedGames.Answer>(answer =>
        {
            if (WindowData?.Arguments as Request != request)
                return;
            listController.DrawContent(answer);
            if (answer.Games.Length == 0)
                Explain();
            else
                content.ShowContent();
        }), this.WhileAlive<ErrorDetails>(_ =>
        {
            if (WindowData?.Arguments as Request == request)
                content.Explain("History/The matches have not arrived", "Ranking/Perhaps the line to the server is down.", () => Fill(request));
        }));
    }

    void Explain() => content.Explain("History/No matches that count", "History/They begin after the qualification, each week anew.");

    public sealed record Request(string? ProfileId);
}
