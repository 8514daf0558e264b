namespace Quarvel.Corvane.Interface;

/// <summary>The boards of one way to play, over whatever shows: from the menu, and after a match. It begins with the player's own place.</summary>
public sealed class LeaderboardWindow : Window<LeaderboardWindow, LeaderboardWindow.Request>
{
    Label headline = null!;
    LeaderboardPage page = null!;
    LeaderboardPageData? data;
    Request? shown;

    public LeaderboardWindow() => ReferenceWidthLandscape = 1060;

    /// <summary>Without a line the player hears why there is nothing to see.</summary>
    public static void ShowWindow(
        LeaderboardType leaderboardType, LeaderboardChampionshipType leaderboardChampionshipType = LeaderboardChampionshipType.None,
        WindowPriority priority = WindowPriority.None)
    {
        if (OnlineAccess.IsOpen())
            Open(new Request(leaderboardType, leaderboardChampionshipType), priority);
    }

    protected override void Build()
    {
        var body = BuildBody(new(new(0.03f, 0.04f), new(0.97f, 0.96f)));
        body.Get<Column>()!.Spacing = Look.Gap;
        headline = Kit.Headline(body, text: "");
        page = LeaderboardPage.Make(body);
        BuildButtons(body, count: 0);
    }

    /// <summary>The same boards show as they were left, but as they are now.</summary>
    protected override void Fill(Request request)
    {
        if (data is null || request != shown)
            data = MakePage(request);
        shown = request;
        headline.Text = Texts.Of("Windows/" + request.Board switch
        {
            LeaderboardType.Singleplayer => "leaderboard singleplayer",
            LeaderboardType.Social => "leaderboard friends",
            LeaderboardType.BattleRatedMatch => "leaderboard battlerated match",
            LeaderboardType.EliminationMatch => "leaderboard elimination match",
            _ => "leaderboard quickmatch",
        });
        page.Init(data);
    }

    static LeaderboardPageData MakePage(Request request)
    {
        var page = LeaderboardPageData.AroundMe(
            request.Board, isChampionship: request.Board is LeaderboardType.Singleplayer or LeaderboardType.Quickmatch);
        if (request.Championship == LeaderboardChampionshipType.Qualification)
            page.ShowOnlyQualification();
        // The match that has just been played may have been the last one of the qualification.
        if (request.Board == LeaderboardType.BattleRatedMatch && GameSetup.IsAvailable)
            page.IsQualifying = BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames - 1 < BattleRatingMatchSettings.RequiredQualificationGames;
        return page;
    }

    public sealed record Request(LeaderboardType Board, LeaderboardChampionshipType Championship);
}
