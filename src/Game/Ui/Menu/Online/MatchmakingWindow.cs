using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>Shows that somebody is looked for, and how strong he may be. Whoever closes it no longer wants to play.</summary>
public sealed class MatchmakingWindow : Window<MatchmakingWindow, RoomMatchmaker>
{
    Telegraph telegraph = null!;
    Label textStatus = null!;
    Label textWaited = null!;
    MatchmakingClasses lastClass;
    TimeSpan openedAt;

    public static void ShowWindow(RoomMatchmaker search)
    {
        var isOver = false;
        search.Ended += _ =>
        {
            isOver = true;
            Showing?.Hide();
        };
        Open(search, closed: () =>
        {
            if (!isOver)
                search.Cancel();
        });
    }

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.08f, 0.32f), new(0.92f, 0.68f)));
        Kit.Headline(body, "Windows/Looking for an opponent", align: TextAlign.Center);
        telegraph = Telegraph.Make(body);
        textStatus = Kit.Text(body, align: TextAlign.Center, name: "Status");
        textWaited = Kit.Entry(body, align: TextAlign.Center, name: "Waited");
        BuildButtons(body, count: 1);
        RoomMatchmakingSearch.OnMatchmakingSearchChanged += OnMatchmakingSearchConditionChanged;
    }

    protected override void Fill(RoomMatchmaker request)
    {
        openedAt = Host.Current.Clock.Time;
        ShowStatus();
        SetBottomButtons([new TextButtonData(Texts.Of("Windows/Abort"), request.Cancel)], lastIsPrimary: false);
        HideCloseButton();
        lastClass = MatchmakingClasses.Undefined;
    }

    protected override void OnPopInCompleted() => telegraph.Ring();

    protected override void Frame()
    {
        base.Frame();
        textWaited.Text = (Host.Current.Clock.Time - openedAt).ToString(@"m\:ss", CultureInfo.InvariantCulture);
    }

    protected override void Destroyed()
    {
        RoomMatchmakingSearch.OnMatchmakingSearchChanged -= OnMatchmakingSearchConditionChanged;
        base.Destroyed();
    }

    void OnMatchmakingSearchConditionChanged(RoomMatchmakingSearch search)
    {
        if (WindowData is not null)
            ShowStatus();
        if (search.ShownClass == lastClass)
            return;
        lastClass = search.ShownClass;
        telegraph.SetGraphPointer(Telegraph.AngleOf(lastClass), Math.Clamp(search.Delay * search.MaxCount * 0.5f, 0.3f, 1.5f));
    }

    void ShowStatus()
    {
        var isQuick = GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch;
        var games = isQuick ? QuickMatchSettings.Instance.GetMinTotalGames() : 0;
        textStatus.Text = Texts.Of(
            Asked.TakesAnybody ? "Windows/Whoever comes next meets you"
            : isQuick ? "Windows/Looking for players with similar rank"
            : "Windows/Looking for players with similar rating")
            + (games > 0 ? "\n" + Texts.Of("Windows/desc_searchingMinTotalGames", ("count", games)) : "");
    }
}
