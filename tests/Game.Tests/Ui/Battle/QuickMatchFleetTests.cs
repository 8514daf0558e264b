namespace Quarvel.Corvane.Tests.Ui.Battle;

/// <summary>Placing the fleet against a stranger, in a match that may count for the week.</summary>
public sealed class QuickMatchFleetTests : GameTest
{
    [Theory]
    [InlineData("", null)]
    [InlineData("rematch", "A rematch does not count for this week’s ranking.")]
    [InlineData("met too often", "You two meet too often: this one does not count.")]
    [InlineData("week is full", "This week’s ranking takes no more of your matches.")]
    [InlineData("qualification", null)]
    public void Whoever_plays_for_nothing_knows_why(string reason, string? told)
    {
        PlaceFleet(reason);
        Assert.Equal(told is not null, Find("Does not count").Active);
        Assert.Equal(told ?? "", Find<Label>("Does not count/Reason").Text);
    }

    [Fact]
    public void Where_it_is_allowed_the_player_decides_whether_it_counts()
    {
        RemoteConfigManager.EnableRankedQMGameToggle = true;
        PlaceFleet();
        Tap("It counts");
        Assert.Equal((false, true), (QuickMatchSettings.IsQuickmatchGameRankedGame, QuickMatchSettings.LastGameWasNotRanked));
        Tap("Just for fun");
        Assert.Equal((true, false), (QuickMatchSettings.IsQuickmatchGameRankedGame, QuickMatchSettings.LastGameWasNotRanked));
    }

    [Fact]
    public void Nobody_waits_for_ever_for_a_fleet()
    {
        PlaceFleet();
        Step(seconds: 20);
        Tap("START BATTLE");
        Step(seconds: RuleSetSettings.Instance.SetupTimer - 20 + 10);
        Assert.Null(WindowManager.CurrentWindow);
        Step(seconds: 6);
        Assert.IsType<TextWindow>(WindowManager.CurrentWindow);
    }

    [Fact]
    public void Whoever_hears_that_his_opponent_has_left_also_hears_how_it_goes_on()
    {
        PlaceFleet();
        Observer.RaiseEvent_SystemReceivedMessage("He is gone.", "The computer plays on.");
        Step(seconds: 1);
        Assert.Contains(Host.Scenes.FindAll<Label>(), static label => label.Text == "He is gone. The computer plays on.");
    }

    void PlaceFleet(string reason = "")
    {
        ChampionshipHelper.DisableQMRankedGames = false;
        (QuickMatchSettings.MAXRankedQMGames, QuickMatchSettings.CurrentRankedQMGames) = (10, reason == "week is full" ? 10 : 9);
        QuickMatchSettings.MAXQualificationQMGames = reason == "qualification" ? 5 : 0;
        StoredDocument.Write("QMRunningWeeklySettings", new Record { ["Opponents"] = new Record { ["bo"] = reason is "met too often" or "qualification" ? 5L : 4L } });
        GameScenes.Register(Host.Scenes);
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerQuickmatch, RuleType.Streak, FleetSetupType.Standard);
        (setup.Player1Data, setup.Player2Data) = (Profile.GetPlayerData(), new HumanPlayerData { Name = "Bo", Id = "bo" });
        setup.IsRematch = reason == "rematch";
        setup.StartGame();
        StepUntil(static () => Panel.CurrentPanel is FleetSetupPanel && !Panel.TransitionPlaying, 20, "the fleet is placed");
    }
}
