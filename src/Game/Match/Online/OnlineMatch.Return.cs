namespace Quarvel.Corvane;

/// <summary>The computer takes a lost player's side, and hands it back when he has found his way into the room again.</summary>
public abstract partial class OnlineMatch
{
    /// <summary>
    /// Whether the match stands still enough to be told as it is: in a turn in which its player may still shoot, or while the salvo is awaited
    /// of the very player who returns. A moment between two turns would become another match at the other end.
    /// </summary>
    public bool IsReadyForReturn => IsGameOver || IsSalvoAwaited && Other.Ai is null || IsTurnOpen && !InterfaceManager.IsAiming
        && StateManager.CurrentGameState is GameState.Player1Turn or GameState.Player2Turn
        && (StateManager.CurrentPlayer is { IsMe: true } || Other.Ai is null && !HasShotsToCome); // what he fires ahead of his turn is forgotten

    /// <summary>The match as it stands, for whoever returns. The targets of a salvo that has not fallen are nobody else's business.</summary>
    public GameSnapshot Capture() => GameSnapshot.Create(RuleSet.IsSimultaneousPlay() ? StateManager.CurrentGameState : null);

    bool IsSalvoAwaited => StateManager.CurrentGameState == GameState.WaitingForOpponentsShots;

    public override void OnOpponentDisconnectsAIOvertakes()
    {
        (Other.Ai = ChooseSubstitute()).Init(Other);
        InterfaceManager.ShowSubstitute(Other.PlayerId, true);
        if (IsSalvoAwaited)
            FireForOpponent();
        else if (IsTurnOpen && StateManager.CurrentPlayer is { IsMe: false })
            LetOpponentShoot(0);
    }

    /// <summary>He plays again himself. A salvo that he should have got before is sent once more.</summary>
    public override void OnOpponentReconnectsOpponentOvertakesAI()
    {
        Other.Ai = null;
        InterfaceManager.ShowSubstitute(Other.PlayerId, false);
        CreateTimoutTimer(); // the last one has ended with the connection
        if (IsSalvoAwaited)
            CorvaneNetworkManager.RPC_SendShots(RuleSet.GetPlayerTargetTiles());
        if (IsSalvoAwaited || IsTurnOpen && StateManager.CurrentPlayer is { IsMe: false })
            SetTimeoutTimer();
    }

    /// <summary>Another one takes the place of this match soon, and the computer fires no more in it.</summary>
    public void Pause()
    {
        InterfaceManager.PauseCountDownTimer();
        Other.Ai = null;
    }

    /// <summary>
    /// Ends a match whose last shots have been heard after all: the other device tells of the same boards. False when it went on there without
    /// them.
    /// </summary>
    public bool EndsLike(GameSnapshot told)
    {
        if (!IsEndOpen || HitsOn(Player1!) != told.GridData1.Hits.Count || HitsOn(Player2!) != told.GridData2.Hits.Count)
            return false;
        End();
        return true;

        static int HitsOn(Player player) => player.Grid.GetGridMarkerCount().Hits;
    }

    /// <summary>The same by the word of the server: 1 is a win, 0 a defeat.</summary>
    public bool EndsWith(double? told)
    {
        if (!IsEndOpen || told != (Me.IsDefeated ? Other.IsDefeated ? 0.5 : 0 : 1))
            return false;
        End();
        return true;
    }

    /// <summary>What he has said before he was lost no longer counts: he begins from what he is told now.</summary>
    public void HandOver() => ForgetMail();

    public override void OnAllInitializationsDone()
    {
        if (GameSetup.Instance.Snapshot is not { } snapshot)
        {
            base.OnAllInitializationsDone();
            return;
        }
        TakeUp();
        hasSentLoot = true;
        foreach (var number in (int[])[1, 2])
        {
            InterfaceManager.SetUnitPlacingShadow(number, false);
            InterfaceManager.SetUnitAnimations(number, true);
        }
        snapshot.SetupScene();
        Turn = snapshot.Turn;
        InterfaceManager.ShowCompleteHud(true);
        if (IsLandscape)
            InterfaceManager.ShowOpponentView(true);
        InterfaceManager.ShowBackButton(true);
        if (snapshot.GameState == GameState.GameOver)
            StateManager.SetGameState(GameState.GameOver);
        else
        {
            CorvaneNetworkManager.RPC_SendGameSnapshotProceeded();
            GoOn(snapshot.GameState);
        }
        InterfaceManager.ShowFaceplate(false);
    }

    /// <summary>The round that runs has been counted, at both ends.</summary>
    void GoOn(GameState state)
    {
        if (RuleSet.IsSimultaneousPlay())
        {
            ContinuesRound = true;
            StateManager.SetGameState(IsPlayer1 ? GameState.PreparePlayer1Turn : GameState.PreparePlayer2Turn);
        }
        else if (state is GameState.Player1Turn or GameState.Player2Turn)
        {
            ContinuesRound = state == GameState.Player1Turn;
            StateManager.SetGameState(state == GameState.Player1Turn ? GameState.PreparePlayer1Turn : GameState.PreparePlayer2Turn);
        }
        else
            EndForFault("Invalid Fleet Setup Error. Abort Game.");
    }

    /// <summary>The opponent, or whoever plays for him. What he has fired himself falls first.</summary>
    void LetOpponentShoot(float pause)
    {
        if (RuleSet.IsSimultaneousPlay() || HasShotsToCome)
            return;
        if (Other.Ai is not { } substitute)
        {
            SetTimeoutTimer();
            return;
        }
        var turn = Turn;
        After(pause + substitute.ShootDelay, () =>
        {
            if (turn == Turn && ReferenceEquals(Other.Ai, substitute) && IsTurnOpen && StateManager.CurrentPlayer is { IsMe: false }
                && substitute.GetTargetTile() is { } tile)
                Aim(Other, tile, ReplayShotType.AiOverride);
        });
    }

    /// <summary>Both salvos are there as soon as the computer has chosen his.</summary>
    void FireForOpponent()
    {
        if (!IsSalvoAwaited)
            return;
        HideWait();
        RuleSet.SetOpponentTargetTiles(Other.Ai!.GetTargetTiles(RuleSet.GetMaxShots(Other)));
        StateManager.SetGameState(GameState.PreSimultaneousPhase);
    }
}
