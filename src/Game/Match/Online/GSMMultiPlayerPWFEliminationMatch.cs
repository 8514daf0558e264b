namespace Quarvel.Corvane;

/// <summary>
/// One game of a knockout match. Who surrenders has lost it at once; the other device tells the tournament, so he leaves only when that one
/// has heard of it.
/// </summary>
public class GSMMultiPlayerPWFEliminationMatch : GSMMultiPlayerPlayWithFriends
{
    const string SurrenderReceived = "surrender_received";

    /// <summary>So long may the receipt take. Who has gone himself sends none.</summary>
    const float ReceiptTakes = 10;
    bool hasLeft;

    public override bool MayRulesChange => false;

    public override void OnAbortGame()
    {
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
        if (IsGameOver || AbortReason != AbortReason.None)
            return;
        AbortReason = AbortReason.OpponentSurrendered;
        (Other.HasSurrendered, Other.IsDefeated) = (true, true);
        InterfaceManager.EnableShootingForGrid(1, false);
        InterfaceManager.EnableShootingForGrid(2, false);
        StateManager.SetGameState(GameState.GameOver, TimeWaitUntilGameOver);
    }

    public override void Network_OnReceivedReceiptConfirmation(string text)
    {
        if (text == SurrenderReceived && AbortReason == AbortReason.Surrender)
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
