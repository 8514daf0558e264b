/*
 * Settles how a rated match is left. AbortReason decides it: OnOpponentSurrendered or OnAbortGame
 * sets it, and Leave reads it to tell a surrender from a plain exit. In a surrender, End is handed
 * to OnGameSurrendered as its callback; otherwise it runs at once.
 */
namespace Quarvel.Corvane;

/// <summary>A rated match of the weekend, in salvos. Leaving it is a surrender, of which the server and the opponent hear.</summary>
public class GSMMultiPlayerBattleRatingMatch : OnlineMatch
{
    public override bool MayRulesChange => false;

    public override int GetRoundLength() => RuleSet.GetRoundLength(CountForcedAIShot, CountSecondsBeforeEndThresholdHit);

    public override void OnAllInitializationsDone()
    {
        base.OnAllInitializationsDone();
        if (!GameSetup.Instance.IsReconnecting)
            BattleRatingMatchSettings.OnShowSanctionedWindow();
    }

    /// <summary>The computer plays his ships to the end.</summary>
    public override void OnOpponentSurrendered()
    {
        AbortReason = AbortReason.OpponentSurrendered;
        Other.HasSurrendered = true;
    }

    public override void OnAbortGame()
    {
        // A reason already set stays, so leaving after the opponent's surrender does not count as
        // one's own.
        if (AbortReason == AbortReason.None)
            AbortReason = AbortReason.Surrender;
        base.OnAbortGame();
    }

    protected override void Leave()
    {
        RoomServiceManager.DeleteCurrentRoomData();
        if (AbortReason != AbortReason.Surrender)
        {
            End();
            return;
        }
        // Sent before End kills the networker.
        CorvaneNetworkManager.RPC_SendSurrender();
        BattleRatingMatchSettings.OnGameSurrendered(End);

        static void End()
        {
            CorvaneNetworkManager.Kill();
            GameSetup.LoadStartScene();
        }
    }

    /// <summary>
    /// With both flags set, the easy one wins.
    /// </summary>
    protected override AI ChooseSubstitute() =>
        Profile.IsForceQMHardAI && !Profile.IsForceQMEasyAI ? new AIHardTakeOver() : new AIEasyTakeOver();
}
