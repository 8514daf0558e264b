namespace Quarvel.Corvane.Interface;

/// <summary>Whom one plays against.</summary>
public sealed class GameTypePage : MenuPage
{
    protected override void Build()
    {
        var list = BuildList("Battle");
        Kit.LargeButton(list, "SINGLE PLAYER", OnButtonSinglePlayer, "Fight the computer at three levels", Icon.Ship);
        Kit.LargeButton(list, "LOCAL", OnButtonLocalMultiPlayer, "Fight somebody beside you", Icon.Friends);
    }

    void OnButtonSinglePlayer()
    {
        if (VersionSwitch.UseOldRuleSettingsBehaviour)
            OpenPage<DifficultyPage>();
        else
            ModeStart.SinglePlayer();
    }

    void OnButtonLocalMultiPlayer() => OpenPage<LocalMultiplayerPage>();
}
