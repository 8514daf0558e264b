namespace Quarvel.Corvane;

/// <summary>
/// Everything that a match asks of its screens. Boards and players are numbered 1 and 2. The silent twin answers each callback at
/// once, so that a whole match runs without a picture.
/// </summary>
public interface IMatchInterface
{
    Player? Player1 { get; set; }
    Player? Player2 { get; set; }
    Grid GridPlayer1 { get; }
    Grid GridPlayer2 { get; }

    /// <summary>Whether there is room for both boards at once.</summary>
    bool IsLandscape { get; }

    // The boards
    void SetActiveGrid(int gridNumber);
    void ResetUnitsVisualState();
    void EnableShipPlacing(int gridNumber, bool enable);
    void EnableShootingForGrid(int gridNumber, bool enable);
    void SetUnitsVisibilityOnGrid(int gridNumber, bool visible);
    void SetUnitPlacingShadow(int playerNumber, bool visible);
    void SetUnitAnimations(int playerNumber, bool visible);

    /// <summary>Shows the board as the fleet screen wants it, or as the match does.</summary>
    void SetBoardForFleetSetup(int gridNumber, bool isSetup);

    // The display
    void InitHud(GameStateMachine machine);
    void ShowCompleteHud(bool show);
    void SetGameHud(int playerNumber);
    void SetHudVisible(bool visible);
    void HandleAmmoInterfaceAvailability();
    void SetAmmoDisplay(int currentAmmo, int maxAmmo);
    void SetScore(float score);
    void SetDamageModelDestroyed(BattleUnit unit);
    void SetSplitView(int playerNumber);

    /// <summary>Where the display stays the same in both turns, this tells whose it is.</summary>
    void SetBackgroundColor(Player player);

    /// <summary>The frame of alarm during the opponent's turn; no player takes it away.</summary>
    void SetVignette(Player? player);
    /// <summary>Counts the turn down, with a warning some seconds before its end where one is wanted.</summary>
    void SetCountDownTimer(int seconds, Action completed, int secondsBeforeEnd = -1, Action? warning = null);
    void StopCountDownTimer();
    void PauseCountDownTimer();
    void ResumeCountDownTimer();
    void ShowBackButton(bool show);
    void ShowSideButtons(bool show);
    void ShowChatButton(bool show);
    void DisableSplitView();
    void ShowOpponentView(bool show);

    // The players' plates
    void SetPlayerPlatesOffscreen();

    /// <summary>Brings a player's plate to the fore, or lets it step back.</summary>
    void ShowPlayerPlate(int playerNumber, bool show);
    void SwitchPlayerPlatesPosition();

    /// <summary>Marks that the computer plays in his place, or no longer does.</summary>
    void ShowSubstitute(int playerNumber, bool plays);

    // The salvo
    void ShowFireButton(bool show);
    void ShowSalvoView(bool show);

    /// <summary>Names who is shooting; no player takes the banner away.</summary>
    void ShowShooter(Player? player);

    // The reticle
    /// <summary>Whether the player is choosing a tile at this moment.</summary>
    bool IsAiming { get; }
    void AttachReticle(int gridNumber);
    void MoveReticle(Tile target, Action arrived);

    /// <summary>Marks the newest shots at a board.</summary>
    void ShowNewestShots(int gridNumber);

    /// <summary>Tells what somebody has found.</summary>
    void ShowFind(Player finder, Tile tile);

    // Panels, each with what follows it
    void ShowOpponents(GameSetup setup, Action finished);
    void ShowFleetSetup(int playerNumber);
    void HideFleetSetup(Action? hidden = null);

    /// <summary>Asks for the seat to change; turn 0 is the placing of the fleet.</summary>
    void ShowPlayerTurn(int turn, int playerNumber, Action continued);
    void ShowHotseatResult(int turn, int winner);
    void ShowResults();
    void ShowReplayEnd(Action closed);
    void ShowError(string text, Action closed);
    void ShowPleaseWait(bool show);

    /// <summary>Says for whom the player waits. Without words the last ones stay.</summary>
    void ShowWaitingPanel(bool show, string? message = null);

    /// <summary>Limits the next wait.</summary>
    void SetWaitingPanelCountdown(int seconds, Action completed);

    /// <summary>Covers everything while scenes change.</summary>
    void ShowFaceplate(bool show);
}
