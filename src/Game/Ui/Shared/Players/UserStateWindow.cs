namespace Quarvel.Corvane.Interface;

/// <summary>What another player shows of himself: his plate, and what he has won in each mode.</summary>
// Waits for leaderboards: the pages of his record, and with them his medals.
public sealed class UserStateWindow : Window<UserStateWindow, UserStateWindow.Request>
{
    /// <summary>A low screen has room for as many rows.</summary>
    const float RowHeight = 34;
    const float FigureWidth = 112;
    PlayerPlate playerPlate = null!;
    SceneObject table = null!;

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
            ShowWindow(detailed);
        });
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        playerPlate = PlayerPlate.Make(body, isLarge: true, scale: 1.2f);
        playerPlate.Sized(height: PlayerPlate.Height * 1.2f);
        table = Kit.Column(body, "Record", 0);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Request request)
    {
        foreach (var row in table.Children.ToArray())
            row.Destroy();
        AddRow(null, Texts.Of("Statistics/Wins"), Texts.Of("Statistics/Losses"));
        var plateType = GameType.None;
        foreach (var (category, type, term, won, lost) in Tell(request.Player.Statistics!))
        {
            if (request.Category != StatisticsCategory.None && request.Category != category)
                continue;
            AddRow(term, Figures.Write(won), Figures.Write(lost));
            plateType = request.Category == category ? type : plateType;
        }
        playerPlate.Init(request.Player, plateType);
    }

    static IEnumerable<(StatisticsCategory Category, GameType Type, string Term, int Won, int Lost)> Tell(Statistics statistics)
    {
        yield return (StatisticsCategory.General, GameType.None, "Statistics/Total Games Short", statistics.GamesWon, statistics.GamesLost);
        var (quick, rated) = (statistics.QuickMatch, statistics.BattleRatedMatch);
        yield return (StatisticsCategory.Quickmatch, GameType.MultiPlayerQuickmatch, "QUICKMATCH", quick.Wins, quick.Losses);
        yield return (StatisticsCategory.BattleRatedMatch, GameType.MultiPlayerBattleRatingMatch, "BATTLE RATED MATCH", rated.Wins, rated.Losses);
        var (friends, computer) = (statistics.PlayWithFriends.Total, statistics.SinglePlayer.Total);
        yield return (StatisticsCategory.PlayWithFriends, GameType.MultiPlayerPlayWithFriends, "PLAY WITH FRIENDS", friends.Wins, friends.Losses);
        yield return (StatisticsCategory.SinglePlayer, GameType.SinglePlayer, "SINGLE PLAYER", computer.Wins, computer.Losses);
    }

    void AddRow(string? term, string won, string lost)
    {
        var row = Kit.Row(table, height: RowHeight);
        Kit.Entry(row, term, name: "Mode").Sized(0, share: 1);
        foreach (var figure in new[] { won, lost })
        {
            var label = term is null ? Kit.Caption(row, text: figure, align: TextAlign.Right) : Kit.Figure(row, figure, TextAlign.Right);
            label.Sized(FigureWidth, share: 0);
        }
    }

    public sealed record Request(DetailedPlayerData Player, StatisticsCategory Category);
}
