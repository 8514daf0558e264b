namespace Quarvel.Corvane.Interface;

/// <summary>
/// Shows the player what he has won, one window after the other, while the screen on which it stands has nothing else to do. Nothing waits in
/// the queue of windows: what a match sweeps away comes again.
/// </summary>
public sealed class PresentRow : Component
{
    const float Rest = 0.2f;

    /// <summary>
    /// The window of each kind. One that answers none has nothing to show, and its present is forgotten.
    /// </summary>
    static readonly Dictionary<PresentKind, Func<Present, WindowData?>> windows = new()
    {
        [PresentKind.Veteran] = EmblemPresentWindow.ShowWindow,
        [PresentKind.Season] = EmblemPresentWindow.ShowWindow,
        [PresentKind.Promotion] = PromotionWindow.ShowWindow,
        [PresentKind.Tickets] = DailyGiftsWindow.ShowWindow,
        [PresentKind.Milestone] = MilestoneRewardWindow.ShowWindow,
        [PresentKind.Gift] = GiftWindow.ShowWindow,
        [PresentKind.Tournament] = TournamentRewardWindow.ShowWindow,
        [PresentKind.Championship] = ChampionshipRewardWindow.ShowWindow,
        [PresentKind.RatedWeek] = static present =>
        {
            AchievementsManager.HandleBattleRatedWeeklyResult(present.Read.Record(Leaderboard.ResultKey));
            return BattleRatedMatchRewardWindow.ShowWindow(present);
        },
        [PresentKind.RatedSeason] = static present =>
        {
            AchievementsManager.HandleBattleRatedSeasonResult(present.Read.Record(Leaderboard.ResultKey));
            return ChampionshipRewardWindow.ShowWindow(present);
        },
    };

    /// <summary>The one whose window shows.</summary>
    static string? shownId;

    /// <summary>Whether the player has time.</summary>
    public required Func<bool> IsIdle { get; init; }

    /// <summary>What this screen tells of.</summary>
    public Func<PresentKind, bool> Tells { get; init; } = static _ => true;

    /// <summary>What comes after all presents.</summary>
    public Action WhenEmpty { get; init; } = static () => { };

    static bool HasTime =>
        !TutorialManager.IsTutorialRunning && !WindowManager.WindowIsVisible && !WindowManager.AreHeldBack
        && WindowManager.Instance is { WaitingRequests.Count: 0 };

    /// <summary>Shows the first one of a kind, for a screen that has its own moment for it. That may come again while the window shows.</summary>
    public static void Show(PresentKind kind)
    {
        var present = Presents.Waiting.FirstOrDefault(present => present.Kind == kind);
        if (present is not null && present.Id != shownId && !TutorialManager.IsTutorialRunning)
            Show(present);
    }

    /// <summary>
    /// What the player has, as far as he has been told of it: what later windows bring must not be in the balance of an earlier one.
    /// </summary>
    internal static int CountTold(CurrencyType currency, int balance) =>
        Math.Max(0, balance - Presents.Waiting.Where(static present => present.Id != shownId).Sum(present => present.CountPaid(currency)));

    protected override void Started() => Run(Watch());

    IEnumerator<Wait> Watch()
    {
        for (; ; )
        {
            if (HasTime && IsIdle())
            {
                if (Presents.Waiting.FirstOrDefault(present => windows.ContainsKey(present.Kind) && Tells(present.Kind)) is { } next)
                    Show(next);
                else
                    WhenEmpty();
            }
            yield return Wait.Seconds(Rest);
        }
    }

    static void Show(Present present)
    {
        shownId = present.Id;
        var request = windows[present.Kind](present);
        if (request is not { WasPresented: true })
        {
            Presents.StrikeOut(present);
            return;
        }
        request.Over += () =>
        {
            if (request.IsAnswered)
                Presents.StrikeOut(present);
            if (shownId == present.Id)
                shownId = null;
        };
    }
}
