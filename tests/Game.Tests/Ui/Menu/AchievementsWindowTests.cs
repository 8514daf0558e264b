namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class AchievementsWindowTests : GameTest
{
    [Fact]
    public void A_notice_leads_to_the_list_where_the_new_one_stands_on_top()
    {
        DesktopGamesManager.On_OpenAchievements += AchievementsWindow.ShowWindow;
        var progress = Profile.Instance.Statistics.AchievementProgress;
        progress.MarkShotRuleWin(ShotRuleWinFlag.Salvo | ShotRuleWinFlag.Chain | ShotRuleWinFlag.OneShot);
        progress.HasFiveHitTurn = true;
        AchievementsManager.Reconcile();
        Step(seconds: 0.5);
        Tap("Notices/Notice");
        Step(seconds: 0.5);
        var list = Find<RowList>("List/Content");
        Assert.Equal($"1 / {list.Count}", Find<Label>("Header/Count").Text);
        var names = Enumerable.Range(0, list.Count).Select(index => list.ShowRow(index).Name).ToList();
        Assert.Equal([nameof(AchievementType.VolleyFire), nameof(AchievementType.MasterGunner)], names[..2]);
        Assert.Equal(Enum.GetNames<AchievementType>().Skip(1).Order(), names.Order());
        Tap("Close");
        Step(seconds: 0.5);
        Assert.Empty(AchievementsManager.Unseen);
    }
}
