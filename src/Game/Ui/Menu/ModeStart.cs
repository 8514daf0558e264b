namespace Quarvel.Corvane.Interface;

/// <summary>What leads from the menu into each mode, whichever menu shows.</summary>
public static class ModeStart
{
    public static void SinglePlayer() => ChooseRules(GameType.SinglePlayer);
    public static void Hotseated() => ChooseRules(GameType.MultiPlayerHotSeated);

    /// <summary>Where an invitation to another way to play leads.</summary>
    // Waits for online matches: the mode's panel opens, or its search begins
    public static void Try(CallToActionType invitation) => StartInterfaceManager.OnChangeView(invitation switch
    {
        CallToActionType.TryBattleRatedMatch => "BattleRatedSalvoMatch",
        CallToActionType.TryPlayWithFriends => "pwf",
        _ => "qm",
    });

    static void ChooseRules(GameType type)
    {
        CorvaneNetworkManager.Kill();
        Profile.SetCurrentGameType(type);
        // What an earlier match has left behind must not decide the new one's rules.
        GameSetup.Kill();
        StartInterfaceManager.OpenPanel<GameRulePanel>();
    }
}
