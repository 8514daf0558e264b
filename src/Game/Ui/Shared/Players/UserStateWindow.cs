namespace Quarvel.Corvane.Interface;

/// <summary>What another player shows of himself: his plate, and below it his record.</summary>
public sealed class UserStateWindow : Window<UserStateWindow, UserStateWindow.Request>
{
    PlayerPlate playerPlate = null!;
    StatisticsPage page = null!;

    public UserStateWindow() => ReferenceWidthLandscape = 1110;

    /// <summary>Whose record is not known gets no window, but the player hears of it.</summary>
    /// <param name="category">Shows what he has won in one mode alone.</param>
    public static void ShowWindow(
        DetailedPlayerData player, WindowPriority priority = WindowPriority.None, StatisticsCategory category = StatisticsCategory.None)
    {
        if (player is { Statistics: not null, Medals: not null })
            Open(new Request(player, category), priority);
        else
            TextWindow.ShowWindow(Texts.Of("System/Error Message"), Texts.Of("System/No data found"), priority: WindowPriority.Alert);
    }

    /// <summary>Asks the server what he shows, and shows it.</summary>
    public static void Fetch(HumanPlayerData player)
    {
        AwaitedAnswer.Ask<Record?>((done, failed) => BAASManager.Instance.GetUserDetails(player.Id!, done, failed), details =>
        {
            if (player is not DetailedPlayerData detailed)
            {
                detailed = new DetailedPlayerData();
                detailed.FromDictionary(player.ToDictionary());
            }
            detailed.FromBaasDictionary(details);
            // Before the window from which he was asked for, which then returns.
            ShowWindow(detailed, WindowPriority.Alert);
        });
    }

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.04f, 0.06f), new(0.96f, 0.94f)) { Wide = new(new(0.05f, 0.03f), new(0.95f, 0.97f)) });
        var head = Kit.Panes(body, "Head");
        playerPlate = PlayerPlate.Make(Kit.Pane(head), scale: 1.2f);
        playerPlate.Sized(height: PlayerPlate.Height * 1.2f);
        var ways = Kit.Pane(head);
        ways.Get<LayoutItem>()!.FlexibleWidth = 1.4f;
        var headings = Kit.Row(ways, "Headings", spacing: 0);
        page = Kit.Box(body, "Record").Sized(share: 1).Add(new StatisticsPage { Headings = headings, OpenMedals = OnButtonOpenMedalsWindow });
        body.Add(new TwoLayouts { Portrait = () => page.IsWide = false, Landscape = () => page.IsWide = true });
        BuildButtons(body, count: 1);
    }

    /// <summary>They show before this window, which then returns.</summary>
    void OnButtonOpenMedalsWindow() => MedalsWindow.ShowWindow(WindowPriority.Alert, MedalEntry.MedalsOf(Asked.Player));

    protected override void Fill(Request request)
    {
        playerPlate.Init(request.Player, StatisticsPage.TypeOf(request.Category));
        page.Init(request.Player, request.Category);
        // Whoever comes from a board goes back to it.
        SetBottomButtons(request.Category == StatisticsCategory.None ? [new(Texts.Of("Ranking/Ranking"), () => ShowBoard(request.Player))] : null,
            lastIsPrimary: false);
    }

    /// <summary>The one on which both stand.</summary>
    static void ShowBoard(HumanPlayerData player) =>
        LeaderboardWindow.ShowWindow(FriendsList.HasFriend(player.Id ?? "") ? LeaderboardType.Social : LeaderboardType.Quickmatch);

    public sealed record Request(DetailedPlayerData Player, StatisticsCategory Category);
}
