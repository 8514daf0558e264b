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
        WinAllBut(0);
        Tap("Foot/Claim");
        Step(seconds: 1);
        Assert.IsType<TextWindow>(WindowManager.CurrentWindow);
        Assert.False(DailyBattlesSettings.HasClaimedReward);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void A_next_ship_is_promised_as_long_as_there_is_one(int open, bool isPromised)
    {
        WinAllBut(open);
        Fight(3);
        Show(isAfterMatch: false);
        Tap("Foot/Claim");
        Step(seconds: 1);
        Assert.Equal((true, isPromised), (DailyBattlesSettings.HasClaimedReward, Find("Foot/Time").Active));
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

    static void WinAllBut(int open)
    {
        foreach (var ship in BattleUnitIndex.Instance.GetUnownedUnits().Skip(open).ToList())
        {
            var won = new Blueprint(ship.UnitType, ship.FleetType, ship.Id);
            won.Complete();
            Profile.Instance.Blueprints.Add(won);
        }
    }

    static void Fight(int battles)
    {
        for (var battle = 0; battle < battles; battle++)
            DailyBattlesSettings.OnGameOverProcessFinalResults(new GameSetup { GameType = GameType.SinglePlayer }, new FinalResultData());
    }
}
