using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// The opponent's shots may come before his turn has begun here, since his device may be faster. They wait until then and fall one by one.
/// </summary>
public abstract partial class DeviceMatch
{
    /// <summary>A whole salvo with many hits, on a slow device.</summary>
    const float SameEndTakes = 30;

    /// <summary>Whoever does not say in this time that he has heard the last shot holds up nobody. A lost line is known before.</summary>
    const float HearingTakes = 20;
    const float PatienceForHearing = 1;

    readonly Queue<Vector2> earlyShots = new();
    List<Vector2>? earlySalvo;
    bool isShotInFlight;
    bool isBooked;
    bool isEndAnnounced;

    /// <summary>The opponent's last shot is on its way here. Whoever left now would not have lost, but the other one has won.</summary>
    public bool IsEndComing => isEndAnnounced && Other.Ai is null;

    /// <summary>
    /// The match has ended here, but perhaps nowhere else: the last shots have not been heard. Until they are, it counts for nobody, or both could
    /// win when a line breaks.
    /// </summary>
    public bool IsEndOpen { get; private set; }

    /// <summary>Somebody may shoot.</summary>
    protected bool IsTurnOpen { get; private set; }

    /// <summary>Shots of the opponent have come and not yet fallen. One at a tile that was shot at never does, and nobody waits for it.</summary>
    public bool HasShotsToCome => isShotInFlight || earlyShots.Any(position => OpenTile(position) is not null);

    protected void ForgetMail()
    {
        earlyShots.Clear();
        earlySalvo = null;
    }

    public override void PreparePlayer1Turn()
    {
        HideWait();
        base.PreparePlayer1Turn();
        PrepareTurn(1);
    }

    public override void PreparePlayer2Turn()
    {
        // Salvos: player 2's device never prepares a turn of player 1, which begins the round.
        if (RuleSet.IsSimultaneousPlay())
            base.PreparePlayer1Turn();
        HideWait();
        PrepareTurn(2);
    }

    public override void HandlePlayer1Turn() => BeginTurn(Player1!);
    public override void HandlePlayer2Turn() => BeginTurn(Player2!);

    public override void HandleGameOver()
    {
        if (!isBooked && Other.Ai is null && CorvaneNetworkManager.Networker is { IsHeard: false } transport)
            StateManager.Run(AwaitHearing(transport));
        else
            End();
    }

    /// <summary>The other device was told the end once more.</summary>
    public void EndWhenHeard()
    {
        if (IsEndOpen)
            HandleGameOver();
    }

    /// <summary>Books the match and shows its results.</summary>
    protected virtual void End()
    {
        IsEndOpen = false;
        if (RuleSet.IsSimultaneousPlay())
            CorvaneNetworkManager.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentFinishedGame);
        Book();
        HandleResultScreen();
    }

    public override void HandlePostSimultaneousPhase()
    {
        base.HandlePostSimultaneousPhase();
        if (IsGameOver)
            BookEarly();
    }

    /// <summary>
    /// For the opponent's device the match is decided, so ours comes to the same end within moments. It does not when he has told two
    /// stories, such as two salvos in one round: nothing would follow any more.
    /// </summary>
    public override void OnOpponentSentDisconnectReason(NetworkDisconnectReason reason)
    {
        if (reason != NetworkDisconnectReason.OpponentFinishedGame || IsGameOver)
            return;
        isEndAnnounced = true;
        After(SameEndTakes, () =>
        {
            isEndAnnounced = false;
            // Whoever plays against the computer by now plays to his own end.
            if (!IsGameOver && Other.Ai is null)
                PartFromOpponent();
        });
    }

    public override RuleSetResult OnShotAtTile(Tile targetTile)
    {
        var shooter = StateManager.CurrentPlayer!;
        var result = base.OnShotAtTile(targetTile);
        if (RuleSet.IsSimultaneousPlay() || result == RuleSetResult.None)
            return result;
        IsTurnOpen = result == RuleSetResult.CurrentPlayerGetsAnotherShot;
        if (result == RuleSetResult.ProceedToNextPlayer)
        {
            InterfaceManager.EnableShootingForGrid(3 - shooter.PlayerId, false);
            if (!IsLandscape)
                InterfaceManager.ShowPlayerPlate(shooter.PlayerId, false);
            StateManager.SetGameState(TurnAfter(shooter), TimeWaitUntilPlayerSwap);
        }
        else if (result == RuleSetResult.GameOver)
        {
            InterfaceManager.EnableShootingForGrid(1, false);
            InterfaceManager.EnableShootingForGrid(2, false);
            // Before the shot itself, so that the other device knows why the connection may end with it.
            if (shooter.IsMe)
                CorvaneNetworkManager.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentFinishedGame);
            StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
        }
        if (shooter.IsMe)
            CorvaneNetworkManager.RPC_SendShot(targetTile);
        if (result == RuleSetResult.GameOver)
            BookEarly();
        return result;
    }

    public override void Network_OnReceivedOpponentsShot(Vector2 position, int index)
    {
        // A flood of shots is not worth the memory.
        if (!RuleSet.IsSimultaneousPlay() && earlyShots.Count < Protocol.MostInMatch)
            earlyShots.Enqueue(position);
        TakeShot();
    }

    public override void OnButtonFire()
    {
        InterfaceManager.ShowFireButton(false);
        InterfaceManager.EnableShootingForGrid(1, false);
        InterfaceManager.EnableShootingForGrid(2, false);
        CorvaneNetworkManager.RPC_SendShots(RuleSet.GetPlayerTargetTiles());
        StateManager.SetGameState(GameState.WaitingForOpponentsShots);
        if (!TakeSalvo())
            ShowWait("Windows/waiting for opponent ...");
    }

    public override void Network_OnReceivedOpponentsShots(List<Vector2> positions)
    {
        if (!RuleSet.IsSimultaneousPlay())
            return;
        // His next one follows on ours, so no more than one can ever wait. Whoever sends another wants to take it back.
        if (earlySalvo is { } first && !first.SequenceEqual(positions) && Other.Ai is null)
            PartFromOpponent();
        earlySalvo ??= positions;
        TakeSalvo();
    }

    void Book()
    {
        if (isBooked)
            return;
        isBooked = true;
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            base.HandleGameOver();
            if (!GameSetup.Instance.GameType.IsKnockout) // whose bracket tells it
                UnseenEnd.Note(GameSetup.Instance.ResultData!.GameOverResult);
        });
    }

    /// <summary>Whoever closes his game while the last ship still burns has won or lost all the same.</summary>
    void BookEarly()
    {
        if (!HasWayBack && CorvaneNetworkManager.Networker is { } transport)
            StateManager.Run(BookWhenHeard(transport));
    }

    IEnumerator<Wait> BookWhenHeard(Networker transport)
    {
        if (RuleSet.RuleSetExtensionKeepDistanceEnabled)
            yield return Wait.Seconds(BattleUnit.DurationPastPlayerDestroyedUnit); // the water around her may hold a find
        yield return Wait.Until(() => transport.IsHeard || !transport.OpponentIsConnected);
        if (transport.IsHeard)
            Book();
    }

    IEnumerator<Wait> AwaitHearing(Networker transport)
    {
        IsEndOpen = true;
        After(PatienceForHearing, () =>
        {
            if (IsEndOpen && !HasWayBack)
                InterfaceManager.ShowPleaseWait(true);
        });
        var longest = Host.Current.Clock.Time + TimeSpan.FromSeconds(HearingTakes);
        yield return Wait.Until(() => transport.IsHeard || !transport.OpponentIsConnected || Host.Current.Clock.Time > longest);
        if (!HasWayBack)
            InterfaceManager.ShowPleaseWait(false);
        if (!IsEndOpen)
            yield break;
        if (transport.IsHeard || transport.OpponentIsConnected)
            End();
        else
            transport.TellOfOpenEnd();
    }

    /// <summary>Whether a player whose program has ended may go on with this match: then it counts only with its results.</summary>
    protected virtual bool HasWayBack => false;

    /// <summary>What he says no longer makes one match with what he has said before.</summary>
    public virtual void PartFromOpponent() => EndForFault("The two games no longer agree.");

    /// <summary>The computer has taken over, or the player has a time limit: online matches know more about a turn.</summary>
    protected virtual void OnTurnBegun(Player player) { }

    protected virtual void CallToTurn(Player player) => SoundManager.PlayYourTurnAlarm(player);

    void PrepareTurn(int number)
    {
        var own = Me.PlayerId;
        InterfaceManager.SetActiveGrid(IsLandscape ? 3 - own : 3 - number);
        InterfaceManager.SetUnitsVisibilityOnGrid(own, true);
        InterfaceManager.SetUnitsVisibilityOnGrid(3 - own, false);
        InterfaceManager.SetGameHud(IsLandscape ? own : number);
        if (!IsLandscape)
        {
            InterfaceManager.ShowPlayerPlate(number, true);
            InterfaceManager.SetSplitView(number);
        }
        StateManager.SetGameState(number == 1 ? GameState.Player1Turn : GameState.Player2Turn);
    }

    void BeginTurn(Player player)
    {
        if (Turn == 1)
        {
            InterfaceManager.ShowCompleteHud(true);
            InterfaceManager.SetBoardForFleetSetup(Me.PlayerId, false);
            if (IsLandscape)
                InterfaceManager.ShowOpponentView(true);
        }
        LetPlay(player);
        if (IsLandscape)
        {
            InterfaceManager.ShowPlayerPlate(player.PlayerId, true);
            InterfaceManager.AttachReticle(3 - player.PlayerId);
            InterfaceManager.SetBackgroundColor(player);
        }
        InterfaceManager.EnableShootingForGrid(player.IsMe ? Other.PlayerId : Me.PlayerId, player.IsMe);
        InterfaceManager.SetVignette(player);
        CallToTurn(player);
        IsTurnOpen = true;
        OnTurnBegun(player);
        TakeShot();
    }

    /// <summary>Lets the opponent's next shot fall, when it is his turn and his last one has fallen.</summary>
    void TakeShot()
    {
        if (!IsTurnOpen || isShotInFlight || StateManager.CurrentPlayer is not { IsMe: false } ||
            StateManager.CurrentGameState is not (GameState.Player1Turn or GameState.Player2Turn))
            return;
        while (earlyShots.TryDequeue(out var position))
        {
            // A shot at water that has been shot at would be answered by nothing, and the match would stand still.
            if (OpenTile(position) is not { } tile)
            {
                if (HasWayBack) // and with it a limit for his turn, and shots that come twice
                    continue;
                PartFromOpponent();
                return;
            }
            isShotInFlight = true;
            InterfaceManager.MoveReticle(tile, () =>
            {
                isShotInFlight = false;
                StateManager.OnCurrentPlayerShotsAtTile(tile);
                TakeShot();
            });
            return;
        }
    }

    bool TakeSalvo()
    {
        if (StateManager.CurrentGameState != GameState.WaitingForOpponentsShots || earlySalvo is not { } positions)
            return false;
        earlySalvo = null;
        HideWait();
        var tiles = positions.ConvertAll(OpenTile).OfType<Tile>().Distinct().Take(Math.Max(0, RuleSet.GetMaxShots(Other)));
        RuleSet.SetOpponentTargetTiles([.. tiles]);
        StateManager.SetGameState(GameState.PreSimultaneousPhase);
        return true;
    }

    /// <summary>A tile of the own board at which nobody has shot, and that was not given away.</summary>
    Tile? OpenTile(Vector2 position) =>
        position.X == MathF.Round(position.X) && position.Y == MathF.Round(position.Y) && Me.Grid.GetTile(position) is { } tile && tile.IsPlain()
            ? tile : null;
}
