namespace Quarvel.Corvane.Interface;

/// <summary>"Where do I stand?": the boards of each way to play, a touch away from each other.</summary>
public sealed class LeaderboardPanel : Panel, IKeepsState
{
    const string PageKey = "lbPageIndex";
    const float TrophyWidth = 60;
    static readonly (LeaderboardType Board, GameType Game, string Term)[] all =
    [
        (LeaderboardType.Quickmatch, GameType.MultiPlayerQuickmatch, "Ranking/Strangers"),
        (LeaderboardType.Singleplayer, GameType.SinglePlayer, "Ranking/Computer"),
        (LeaderboardType.Social, GameType.MultiPlayerPlayWithFriends, "Ranking/Friends"),
        (LeaderboardType.BattleRatedMatch, GameType.MultiPlayerBattleRatingMatch, "Ranking/Rated"),
    ];
    readonly List<NormalToggleButton> headings = [];
    readonly (LeaderboardType Board, GameType Game, string Term)[] shown =
        [.. all.Where(static entry => entry.Board != LeaderboardType.BattleRatedMatch || BattleRatingMatchSettings.IsEnabled)];
    Dictionary<LeaderboardType, LeaderboardPageData[]> pages = [];
    LeaderboardPage page = null!;
    NormalButton buttonPlay = null!;

    static int PageIndex { get => PlayerPrefsWrapper.GetInt(PageKey, 0); set => PlayerPrefsWrapper.SetInt(PageKey, value); }

    /// <summary>The boards as they were left, for the panel that takes its place when the window turns.</summary>
    object IKeepsState.State
    {
        get => pages;
        set
        {
            pages = (Dictionary<LeaderboardType, LeaderboardPageData[]>)value;
            SetCurrentPage(PageIndex);
        }
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(false);
        SetCurrentPage(PageIndex);
        base.PopIn(callback);
    }

    protected override void Build()
    {
        Kit.Backdrop(Owner);
        var screen = Kit.Box(Owner, "Screen");
        screen.Add(new Column { Padding = Look.CardPadding, Spacing = IsLandscape ? Look.Margin : Look.Gap });
        var header = Kit.Row(screen, "Header", Look.ButtonHeight, Look.Margin);
        // On a wide screen the tab beside it says it, and the height is needed.
        if (!IsLandscape)
            Kit.Headline(header, "Ranking/Ranking").Sized(share: 1);
        var tabs = Kit.Row(IsLandscape ? header : screen, "Headings", spacing: 0);
        if (IsLandscape)
            tabs.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
        for (var i = 0; i < shown.Length; i++)
        {
            var index = i;
            headings.Add(Kit.Tab(tabs, shown[i].Term, () => Choose(index)));
        }
        InstructionsButton.Make(header, InstructionsPageType.LeaderboardRewardWeekly);
        Kit.SquareButton(header, Icon.Trophy, OpenPanel<HallOfFamePanel>, "HallOfFame").Sized(TrophyWidth).Explained("Ranking/Hall of fame");
        page = LeaderboardPage.Make(screen);
        buttonPlay = Kit.PrimaryButton(IsLandscape ? page.Side : screen, "Ranking/Play", () => Shown.Begin());
    }

    void Choose(int index)
    {
        PageIndex = index;
        SetCurrentPage(index);
    }

    /// <summary>A stored page may be missing today.</summary>
    void SetCurrentPage(int index)
    {
        index = Math.Clamp(index, 0, shown.Length - 1);
        for (var i = 0; i < headings.Count; i++)
            headings[i].IsOn = i == index;
        var board = shown[index].Board;
        if (!pages.TryGetValue(board, out var data))
            data = pages[board] = MakePages(board);
        page.Init(data);
    }

    Mode Shown => ModeStart.Of(shown[Math.Clamp(PageIndex, 0, shown.Length - 1)].Game);

    /// <summary>The line to the server may go and come back meanwhile.</summary>
    protected override void Frame()
    {
        base.Frame();
        buttonPlay.IsInteractable = Shown.IsWithinReach;
    }

    /// <summary>The boards that pay gold come before those that pay points.</summary>
    static LeaderboardPageData[] MakePages(LeaderboardType board) => board is LeaderboardType.Quickmatch or LeaderboardType.Singleplayer
        ? [LeaderboardPageData.AroundMe(board, isChampionship: true), LeaderboardPageData.AroundMe(board)] : [LeaderboardPageData.AroundMe(board)];
}
