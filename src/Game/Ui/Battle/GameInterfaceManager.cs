namespace Quarvel.Corvane.Interface;

/// <summary>The screens of a match. The match says what it needs; nothing here decides anything about the game.</summary>
public sealed partial class GameInterfaceManager : InterfaceManager, IMatchInterface
{
    public Player? Player1 { get; set; }
    public Player? Player2 { get; set; }
    public Grid GridPlayer1 => stage.Board(1);
    public Grid GridPlayer2 => stage.Board(2);

    public int BoardSize { get; init; } = 10;

    public void InitHud(GameStateMachine machine) => gameHUD.Init(machine);
    public void SetGameHud(int playerNumber) => gameHUD.SetHUD(PlayerOf(playerNumber));
    public void HandleAmmoInterfaceAvailability() => gameHUD.HandleAmmoInterfaceAvailability();
    public void SetAmmoDisplay(int currentAmmo, int maxAmmo) => gameHUD.SetAmmo(currentAmmo, maxAmmo);
    public void SetScore(float score) => gameHUD.SetScore(score);

    public void SetCountDownTimer(int seconds, Action completed, int secondsBeforeEnd = -1, Action? warning = null) =>
        gameHUD.RoundTimer.SetCountdown(seconds, completed, secondsBeforeEnd, warning);

    public void StopCountDownTimer() => gameHUD.RoundTimer.StopCountdownTimer();
    public void PauseCountDownTimer() => gameHUD.RoundTimer.Pause();
    public void ResumeCountDownTimer() => gameHUD.RoundTimer.Resume();

    public void SetDamageModelDestroyed(BattleUnit unit)
    {
        lastSunk[unit.Grid.PlayerId - 1] = unit;
        gameHUD.SetDamageModelDestroyed(unit);
        actionCamera.Show(unit, BattleUnit.DurationPastPlayerDestroyedUnit);
    }

    public void SetHudVisible(bool visible)
    {
        if (visible)
            gameHUD.Show();
        else
            gameHUD.Hide();
    }

    public void ShowCompleteHud(bool show)
    {
        gameHUD.Owner.Active = show;
        ShowBoards(show);
    }

    public void SetVignette(Player? player)
    {
        if (player is null or { IsMe: true } || Player.MyPlayer is null)
            vignette.Hide();
        else
            vignette.Show();
    }

    public void ShowBackButton(bool show) => buttonExit.Owner.Active = show;
    public void ShowSideButtons(bool show) => gameHUD.Buttons.Active = show;

    /// <summary>
    /// On a wide screen the last words stand below the own board, which makes room for them. For a challenge alone it stays where it is.
    /// </summary>
    public void ShowChatButton(bool show)
    {
        wantsChat = show;
        hasChat = show && (ChatView.IsOffered || (ChatView.HasChallenges && !IsLandscape));
        Arrange(screen.Element!.Size);
        ArrangeBoards();
    }

    public void ShowFireButton(bool show)
    {
        buttonFire.Owner.Active = show;
        gameHUD.SetReadyToFire(show);
    }

    public void ShowShooter(Player? player)
    {
        whoIsShooting.Show(player);
        if (player is not null)
            ShowPlayerPlate(player.PlayerId, true);
    }

    public void ShowFaceplate(bool show)
    {
        if (show)
            faceplate.Show();
        else
            faceplate.Hide(FaceplateController.FramesToSettle);
    }

    public void SetPlayerPlatesOffscreen()
    {
        foreach (var plate in plates)
            plate.SetOffscreen();
    }

    public void ShowPlayerPlate(int playerNumber, bool show)
    {
        // Both plates have their place on each layout; who does not shoot steps back.
        if (show)
            plateAhead = playerNumber;
        else if (plateAhead == playerNumber)
            plateAhead = 0;
        ShowPlates();
    }

    void ShowPlates(bool areBothLit = false)
    {
        var setup = GameSetup.Instance;
        for (var number = 1; number <= 2; number++)
        {
            var plate = PlateOf(number);
            if (areFinalBoardsShown)
                plate.InitAfterMatch(PlayerOf(number));
            else
                plate.Init(PlayerOf(number).PlayerData, setup.IsReplay ? GameType.None : setup.GameType);
            plate.PopIn();
            plate.StepForward(areBothLit || number == plateAhead);
        }
    }

    /// <summary>Between two people who share the screen, the one whose turn it is stands at the left, with the own sea.</summary>
    public void ShowSubstitute(int playerNumber, bool plays) => PlateOf(playerNumber).ShowSubstitute(plays);

    public void SwitchPlayerPlatesPosition()
    {
        areSidesSwitched = !areSidesSwitched;
        ShowPlates();
        ArrangeBoards();
    }

    /// <summary>Leaves the match, when the player means it.</summary>
    public override void Leave()
    {
        if (!GameStateManager.Instance.IsLeavingAllowed || BAASManager.PreventInteraction || !TutorialManager.IsExitGameAllowed)
            return;
        if (TutorialManager.IsTutorialRunning)
        {
            TutorialManager.ShowSkipTutorialWindow();
            return;
        }
        switch (GameSetup.Instance)
        {
            case { IsReplay: true }: // it can be watched again
                GameStateManager.Instance.OnAbortGame();
                break;
            case { GameType: GameType.SinglePlayer }:
                // Before its first turn a match leaves nothing behind, and an older one may still wait.
                var whatBecomesOfIt = GameStateManager.Instance.Turn > 0 ? "Windows/It waits for you in the menu." : "Windows/It has not begun yet.";
                MatchExit.Ask("Windows/Leave the match?", whatBecomesOfIt, "Windows/Leave", isFinal: false);
                break;
            case { GameType: GameType.MultiPlayerHotSeated }:
                MatchExit.Ask("Windows/End the match?", "Windows/Nobody wins it, and it can't be continued.", "Windows/End match");
                break;
            case { GameType: GameType.MultiPlayerQuickmatch }:
                Honor.OnHandleAbortWindowInGameInterfaceSceneManager();
                break;
            case { GameType: GameType.MultiPlayerBattleRatingMatch }:
                BattleRatingMatchSettings.OnHandleAbortWindowInGameInterfaceSceneManager();
                break;
            case { GameType.IsKnockout: true }:
                MatchExit.Ask("Windows/retreat from game", "Windows/You are out of the tournament then.", "Windows/retreat");
                break;
            default:
                MatchExit.Ask("Windows/retreat from game", "Windows/Do you really want to give up the game?", "Windows/retreat");
                break;
        }
    }

    protected override bool TakeKeys() => ChatView.TakeKeys();

    protected override void Destroyed()
    {
        Options.Save();
        MatchInterface.Leave(this);
    }

    Player PlayerOf(int number) => number == 1 ? Player1! : Player2!;
    PlayerPlate PlateOf(int number) => plates[SideOf(number)];
    int SideOf(int number) => (number == 1) ^ areSidesSwitched ? 0 : 1;
}
