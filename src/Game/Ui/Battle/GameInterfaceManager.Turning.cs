namespace Quarvel.Corvane.Interface;

/// <summary>The player may turn his window at any time. The match goes on as it stands: the boards lie on the sea, not on the screen.</summary>
public sealed partial class GameInterfaceManager
{
    bool IsTurned => IsLandscape != BaseRotationHandler.IsLandscape;

    protected override void Frame()
    {
        // The next match may begin beneath the results of the last one, whose players are gone then.
        if (IsTurned && Player.Player1 is not null && !Panel.TransitionPlaying && !WindowManager.AreHeldBack)
            FollowWindow();
        base.Frame();
    }

    void FollowWindow()
    {
        switch (Panel.CurrentPanel)
        {
            case OutcomePanel or BoardsPanel:
                Renew(Panel.CurrentPanel);
                break;
            case OpponentsPresentationPanel versus: // its halves would no longer fill the screen
                versus.Close();
                break;
            case not EndingPanel when !GameStateManager.Instance.IsBetweenStates:
                TurnMatch();
                break;
        }
    }

    void TurnLayout()
    {
        IsLandscape = BaseRotationHandler.IsLandscape;
        var (mayFire, mayLeave) = (buttonFire.Owner.Active, buttonExit.Owner.Active);
        buttonChat.Owner.Destroy();
        gameHUD.Turn(IsLandscape, GameStateManager.Instance.CurrentPlayer);
        BuildButtons();
        (buttonFire.Owner.Active, buttonExit.Owner.Active) = (mayFire, mayLeave);
        size.Remove();
        FollowScreen();
    }

    void TurnMatch()
    {
        var unread = buttonChat.Unread;
        TurnLayout();
        BuildLesson();
        if (Panel.CurrentPanel is FleetSetupPanel fleet)
            fleet.Turn();
        else
            screen.GetInTree<FleetSetupPanel>(includeInactive: true)?.Owner.Destroy(); // the next fleet gets one that fits
        var shooter = GameStateManager.Instance.CurrentPlayer;
        var isHotseat = GameSetup.Instance.GameType == GameType.MultiPlayerHotSeated;
        if (isHotseat)
            areSidesSwitched = IsLandscape && shooter is { PlayerId: 2 };
        if (isHotseat || RuleSet.IsSimultaneous)
            DisableSplitView();
        isSplitView = false;
        SetActiveGrid(underFire);
        if (!IsLandscape && shooter is not null)
            SetSplitView(shooter.PlayerId);
        ShowChatButton(wantsChat);
        buttonChat.Unread = unread;
        if (unread.Count > 0)
            ChatView.ShowUnreadChallenges();
        StopBoards();
    }

    /// <summary>Makes the results anew in the other layout, where they go on.</summary>
    void Renew(Panel shown)
    {
        var state = new ScreenState(shown.Owner);
        var old = shown as OutcomePanel ?? (OutcomePanel)shown.PreviousPanel!;
        old.Owner.Destroy();
        TurnLayout();
        var outcome = (OutcomePanel)FindPanel(old.GetType())!;
        outcome.GoOnFrom(old);
        if (shown is not BoardsPanel)
        {
            outcome.Return(state);
            return;
        }
        shown.Owner.Destroy();
        var boards = Get<BoardsPanel>();
        boards.PreviousPanel = outcome;
        boards.Return(state);
    }
}
