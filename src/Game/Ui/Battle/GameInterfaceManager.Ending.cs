namespace Quarvel.Corvane.Interface;

public sealed partial class GameInterfaceManager
{
    const float HudFadeSeconds = 0.4f;

    /// <summary>By then the picture of the boards, too, has faded.</summary>
    const float BoardsFadeSeconds = 0.6f;

    /// <summary>Whoever has had his results before him for so long knows them.</summary>
    const float ReadingTakes = 2;
    readonly BattleUnit?[] lastSunk = new BattleUnit?[2];

    public void ShowResults()
    {
        ChatView.OnGameOver();
        var result = GameSetup.Instance.ResultData!;
        var isLost = result.GameOverResult != GameOverResult.Win;
        // Some words for a defeat do not say whose it is.
        var remark = isLost || result.IsJudged ? GameResultsPanel.RemarkOn(result) : "";
        // Who draws has lost his fleet, too.
        ShowEnding(Player.MyPlayer is { IsDefeated: true } own ? own : Player.MyOpponent, GameResultsPanel.OutcomeOf(result), remark, isLost, () =>
        {
            Tween.Timer(this, ReadingTakes, UnseenEnd.Forget);
            if (IsTurned)
                TurnLayout();
            Open(Get<GameResultsPanel>());
        });
    }

    public void ShowHotseatResult(int turn, int winner)
    {
        ShowEnding(PlayerOf(3 - winner), Texts.Of("Victory"), HotseatedGameOverPanel.WinnerText(winner), isLost: false, () =>
        {
            if (IsTurned)
                TurnLayout();
            var panel = Get<HotseatedGameOverPanel>();
            panel.Init(turn, winner);
            Open(panel);
        });
    }

    /// <summary>A recording of a match that was given up has no end to show.</summary>
    public void ShowReplayEnd(Action closed)
    {
        var defeated = Player.Both.FirstOrDefault(static player => player.IsDefeated);
        var isDraw = defeated?.Opponent is { IsDefeated: true };
        var winner = isDraw ? "" : Markup.Escape(defeated?.Opponent?.PlayerData.Name ?? "");
        ShowEnding(defeated, Texts.Of(isDraw ? "result_draw" : "Victory"), winner, isLost: isDraw, () => TextWindow.ShowWindow(
            Texts.Of("Windows/Replay finished"), Texts.Of("Windows/Replay is finished"),
            [new TextButtonData(Texts.Of("Windows/Close"), closed, isClose: true)]));
    }

    /// <summary>Shows the last ship of a fleet go under. Where none did, what comes next comes at once.</summary>
    void ShowEnding(Player? defeated, string word, string remark, bool isLost, Action next)
    {
        SetVignette(null);
        actionCamera.Hide();
        if (defeated is not { IsDefeated: true } || (lastSunk[defeated.PlayerId - 1].Alive() ?? defeated.ListUnits.LastOrDefault()) is not { } ship)
        {
            LeaveBoards();
            if (defeated is not null)
                EndingPanel.PlayOutcome(isLost);
            next();
            return;
        }
        SceneObject[] parts = [gameHUD.Owner, .. plates.Select(static plate => plate.Owner), .. boardFrames];
        foreach (var part in parts)
            part.GetOrAdd<ElementGroup>().FadeTo(0, HudFadeSeconds);
        Tween.Timer(this, BoardsFadeSeconds, () =>
        {
            LeaveBoards();
            // On a high screen their letters would slide away over the sinking ship.
            stage.Show(1, frame: null, slides: false);
            stage.Show(2, frame: null, slides: false);
            foreach (var part in parts)
                part.Get<ElementGroup>()!.Opacity = 1;
        });
        Get<EndingPanel>().Show(stage, ship, boardsLeft, word, remark, isLost, next);
    }

    void LeaveBoards()
    {
        ShowCompleteHud(false);
        SetPlayerPlatesOffscreen();
    }

    /// <summary>The results come out of the word that has landed.</summary>
    void Open(OutcomePanel panel)
    {
        var ending = Get<EndingPanel>();
        panel.PopIn();
        if (!ending.Owner.Active)
            return;
        panel.TakeOver(ending.Word);
        ending.HandOver();
    }
}
