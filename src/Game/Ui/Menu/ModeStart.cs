namespace Quarvel.Corvane.Interface;

/// <summary>What leads from the menu into each mode, whichever menu shows.</summary>
public static class ModeStart
{
    public static void SinglePlayer() => ChooseRules(GameType.SinglePlayer);
    public static void Hotseated() => ChooseRules(GameType.MultiPlayerHotSeated);

    static void ChooseRules(GameType type)
    {
        CorvaneNetworkManager.Kill();
        Profile.SetCurrentGameType(type);
        // What an earlier match has left behind must not decide the new one's rules.
        GameSetup.Kill();
        StartInterfaceManager.OpenPanel<GameRulePanel>();
    }
}
