namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class DailyBattlesWindowTests : GameTest
{
    public DailyBattlesWindowTests()
    {
        BattleUnitIndex.Load();
        DailyBattlesSettings.OnInit();
    }

    [Fact]
    public void An_open_window_goes_on_with_the_new_day()
    {
        Fight(2);
        Show(isAfterMatch: false);
        Assert.Equal([true, true, false], Lit);
        Host.LetPass(TimeSpan.FromDays(1));
        Step(seconds: 1);
        Assert.Equal([false, false, false], Lit);
        Fight(1);
        Assert.Equal([true, false, false], Lit);
    }

    [Fact]
    public void A_ship_that_another_device_has_won_is_not_won_twice()
    {
        Fight(3);
        Show(isAfterMatch: false);
        foreach (var ship in BattleUnitIndex.Instance.GetUnownedUnits())
        {
            var won = new Blueprint(ship.UnitType, ship.FleetType, ship.Id);
            won.Complete();
            Profile.Instance.Blueprints.Add(won);
        }
        Tap("Foot/Claim");
        Step(seconds: 1);
        Assert.IsType<TextWindow>(WindowManager.CurrentWindow);
        Assert.False(DailyBattlesSettings.HasClaimedReward);
    }

    [Fact]
    public void After_a_match_its_mark_is_lit_before_the_player_and_he_may_hide_that()
    {
        Fight(3);
        DailyBattlesWindow.ShowWindow(isAfterMatch: true);
        Step(seconds: 0.5);
        Assert.Equal([true, true, false, false], [.. Lit, Find("Foot/Claim").Active]);
        Step(seconds: 3);
        Assert.Equal([true, true, true, true], [.. Lit, Find("Foot/Claim").Active]);
        Tap("Hide/Switch");
        Assert.False(Options.GameOptions.EnableDailyBattlesWindowInResultScreen);
    }

    bool[] Lit => [.. Enumerable.Range(1, 3).Select(battle => Find($"Battle{battle}/Fought").Active)];

    void Show(bool isAfterMatch)
    {
        DailyBattlesWindow.ShowWindow(isAfterMatch);
        Step(seconds: 1);
    }

    static void Fight(int battles)
    {
        for (var battle = 0; battle < battles; battle++)
            DailyBattlesSettings.OnGameOverProcessFinalResults(new GameSetup { GameType = GameType.SinglePlayer }, new FinalResultData());
    }
}
