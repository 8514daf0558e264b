namespace Quarvel.Corvane;

/// <summary>
/// One game of a knockout match. Who surrenders has lost it at once; the other device tells the tournament, so he leaves only when that one
/// has heard of it.
/// </summary>
public class GSMMultiPlayerPWFEliminationMatch : GSMMultiPlayerPlayWithFriends
{
    const string SurrenderReceived = "surrender_received";

    /// <summary>For the server's room: who leaves before that has not given up.</summary>
    const string Begun = "begun";

    /// <summary>So long may the receipt take. Who has gone himself sends none.</summary>
    const float ReceiptTakes = 10;
    bool hasLeft;

    public override bool MayRulesChange => false;

    public override void OnAllInitializationsDone()
    {
        base.OnAllInitializationsDone();
        EliminationMatchSettings.SurrenderedGame = null; // it may be this one, played again
        CorvaneNetworkManager.RPC_SendReceiptConfirmation(Begun);
    }

    public override void OnAbortGame()
    {
        if (AbortReason == AbortReason.SystemError)
            LeaveOnce(); // he has not given up
        if (AbortReason != AbortReason.None)
            return;
        AbortReason = AbortReason.Surrender;
        RoomServiceManager.DeleteCurrentRoomData();
        InterfaceManager.ShowPleaseWait(true);
        CorvaneNetworkManager.RPC_SendSurrender();
        After(ReceiptTakes, LeaveOnce);
    }

    public override void OnOpponentSurrendered()
    {
        CorvaneNetworkManager.RPC_SendReceiptConfirmation(SurrenderReceived);
        Pass();
    }

    /// <summary>Who brings it has lost this game, and the server knows it, too.</summary>
    protected override void RefuseFleet()
    {
        Observer.RaiseEvent_SystemReceivedMessage(Texts.Of("System/Invalid Fleet Setup Error. Abort Game."));
        Pass();
    }

    /// <summary>The opponent is out, and nobody need sink his ships.</summary>
    void Pass()
    {
        if (IsGameOver || AbortReason != AbortReason.None)
            return;
        AbortReason = AbortReason.OpponentSurrendered;
        (Other.HasSurrendered, Other.IsDefeated) = (true, true);
        HideWait();
        if (StateManager.CurrentGameState is GameState.Player1FleetSetup or GameState.Player2FleetSetup)
            InterfaceManager.HideFleetSetup();
        InterfaceManager.EnableShootingForGrid(1, false);
        InterfaceManager.EnableShootingForGrid(2, false);
        StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
    }

    public override void Network_OnReceivedReceiptConfirmation(string text)
    {
        if (text != SurrenderReceived || AbortReason != AbortReason.Surrender)
            return;
        EliminationMatchSettings.SurrenderedGame = GameSetup.Instance.TournamentGame;
        LeaveOnce();
    }

    /// <summary>Nobody plays for somebody who has surrendered.</summary>
    public override void OnOpponentDisconnectsAIOvertakes()
    {
        if (AbortReason == AbortReason.None)
            base.OnOpponentDisconnectsAIOvertakes();
    }

    void LeaveOnce()
    {
        if (hasLeft)
            return;
        hasLeft = true;
        InterfaceManager.ShowPleaseWait(false);
        Leave();
    }
}
