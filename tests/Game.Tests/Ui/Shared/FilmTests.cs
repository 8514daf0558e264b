namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class FilmTests : GameTest
{
    readonly List<bool> ended = [];

    public FilmTests() : base(culture: "en-US") { }

    [Fact]
    public void It_runs_for_ten_seconds_of_the_players_time_and_all_else_waits()
    {
        Notices.Show("News");
        Film.Show(null, ended.Add);
        ThanksWindow.ShowWindow();
        Step(seconds: 5);
        Host.Minimise(true);
        Step(seconds: 60);
        Host.Minimise(false);
        Host.Screen.Resize(540, 960);
        Step(seconds: 4.5);
        Assert.Empty(ended);
        Assert.False(WindowManager.WindowIsVisible);
        Step(seconds: 1);
        Assert.Equal([true], ended);
        Assert.IsType<ThanksWindow>(WindowManager.CurrentWindow);
        Assert.NotNull(Host.Scenes.FindObject("Notice"));
    }

    [Theory]
    [InlineData("Close")]
    [InlineData("Escape")]
    [InlineData("another scene")]
    public void Whoever_leaves_earlier_has_not_watched_it(string way)
    {
        ThanksWindow.ShowWindow();
        Step(seconds: 1);
        Film.Show(null, ended.Add);
        Step(seconds: 9);
        if (way == "Close")
            Tap("Film/Close");
        else if (way == "Escape")
            Press(Key.Escape);
        else
        {
            Host.Scenes.Register("Next", static () => MakeInterface());
            Host.Scenes.Load("Next");
        }
        Step(2);
        Assert.Equal([false], ended);
        Assert.False(WindowManager.AreHeldBack);
        Assert.Equal(way != "another scene", WindowManager.WindowIsVisible);
    }

    [Fact]
    public void First_come_the_ships_that_the_player_has_yet_to_win_and_none_comes_twice()
    {
        var owned = Profile.GetBlueprint(UnitType.Cruiser, FleetType.Italian, 0) ?? new Blueprint(UnitType.Cruiser, FleetType.Italian);
        Profile.UpdateBlueprint(owned, owned.MaxAmount);
        var all = Blueprint.GetAllBlueprints().Count(static ship => ship.FleetType != FleetType.Neutral);
        List<string> shown = [];
        for (var film = 0; film < all; film++)
        {
            var running = Film.Show(null, null);
            shown.Add($"{Find<Label>("Film/Words/Name").Text}, {Find<Label>("Film/Words/Fleet").Text}");
            running.Owner.Destroy();
        }
        Assert.Equal(all, shown.Distinct().Count());
        Assert.Equal("Cruiser, Italy", shown[^1]);
    }
}
