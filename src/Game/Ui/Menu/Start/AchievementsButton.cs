namespace Quarvel.Corvane.Interface;

/// <summary>Leads to the achievements, wherever the player's platform keeps them.</summary>
public static class AchievementsButton
{
    public static void Make(SceneObject row)
    {
        if (SGNManager.IsConnected)
            Kit.SquareButton(row, Icon.Trophy, static () => SGNManager.Instance.OpenAchievements(), "Achievements").Explained("Achievements/Achievements");
    }
}
