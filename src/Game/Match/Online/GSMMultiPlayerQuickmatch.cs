namespace Quarvel.Corvane;

/// <summary>Against a stranger, for honor and the week's ranking. Who leaves without a word loses his streak when the next one begins.</summary>
public class GSMMultiPlayerQuickmatch : OnlineMatch
{
    protected override bool HasBegun => GameStateManager.IsRunningGame;
    public override bool MayRulesChange => false;

    public override void Init(GameSetup setup)
    {
        if (setup.IsReconnecting)
            QuickMatchSettings.OnReconnect();
        base.Init(setup);
    }

    public override void HandleInitDone()
    {
        QuickMatchSettings.OnEnterFleetSetup();
        base.HandleInitDone();
    }

    public override void OnDisconnect()
    {
        if (!HasBegun)
            BAASManager.OnOpponentDisconnectedBeforeGameStart(GameSetup.Instance);
        base.OnDisconnect();
    }

    protected override void OnTurnBegun(Player player)
    {
        if (Turn == 1 && player.PlayerId == 1 || RuleSet.IsSimultaneousPlay() && Turn == 1)
            QuickMatchSettings.OnQuickMatchFirstTurn();
        base.OnTurnBegun(player);
    }

    protected override void Leave()
    {
        RoomServiceManager.DeleteCurrentRoomData();
        if (AbortReason == AbortReason.SystemError)
        {
            End(); // he gives nothing up
            return;
        }
        CorvaneNetworkManager.RPC_SendDisconnectReason(NetworkDisconnectReason.OpponentConductedHonorableRetreat);
        Honor.OnGameAborted(End);

        static void End()
        {
            CorvaneNetworkManager.Kill();
            GameSetup.LoadStartScene();
        }
    }

    /// <summary>Who lets the computer finish his matches too often meets a better one.</summary>
    protected override AI ChooseSubstitute() => !Profile.IsForceQMEasyAI &&
        (Profile.IsForceQMHardAI || IsEnterBackgroundTresholdReached || RunningWeeklyQuickMatchSettings.Instance.IsUseHardAi(Other))
        ? new AIHardTakeOver() : new AIEasyTakeOver();
}
