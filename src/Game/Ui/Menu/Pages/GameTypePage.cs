namespace Quarvel.Corvane.Interface;

/// <summary>Whom one plays against.</summary>
public sealed class GameTypePage : MenuPage
{
    protected override void Build()
    {
        var list = BuildList("Battle");
        Kit.LargeButton(list, "SINGLE PLAYER", OnButtonSinglePlayer, "Fight the computer at three levels", Icon.Ship);
        if (OnlineMultiplayerPage.IsThere)
            Kit.LargeButton(list, "ONLINE", OpenPage<OnlineMultiplayerPage>, "Fight somebody anywhere", Icon.Globe);
        Kit.LargeButton(list, "LOCAL", OpenPage<LocalMultiplayerPage>, "Fight somebody beside you", Icon.Friends);
    }

    void OnButtonSinglePlayer()
    {
        if (VersionSwitch.UseOldRuleSettingsBehaviour)
            OpenPage<DifficultyPage>();
        else
            ModeStart.Of(GameType.SinglePlayer).Begin();
    }
}
