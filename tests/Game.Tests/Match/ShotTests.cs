/*
 * Checks the timing and the acceptance of single shots, and that a second game setup is refused.
 * The shot tests step the match to a known moment, act or wait, and then look at the markers on
 * the opponent's board.
 */
namespace Quarvel.Corvane.Tests.Match;

public sealed class ShotTests : MatchTest
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void Whether_a_shot_at_a_beaten_fleet_still_falls_is_set_from_afar(int version, bool falls)
    {
        RemoteConfigManager.UseDefeatCalculationVersion = version;
        StartMatch(GameType.SinglePlayer, fleet: FleetSetupType.Standard);
        StepUntil(static () => Manager.CurrentPlayer is { IsMe: true }, 30, "the player may shoot");
        Player.MyOpponent!.IsDefeated = true;
        // An unmarked tile without a ship can change here through the shot alone.
        var water = Player.MyOpponent.Grid.Tiles.First(static tile => tile.GetOccupyingUnit() is null && tile.IsPlain());
        Manager.OnCurrentPlayerShotsAtTile(water);
        // No step lies between the shot and this check, so a shot that is accepted must mark its
        // tile during the call.
        Assert.Equal(falls, !water.IsPlain());
    }

    [Fact]
    public void In_a_salvo_the_second_shooter_is_named_a_second_before_he_fires()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.Salvo);
        StepUntil(() => Screens.NamedShooter is { IsMe: false }, 30, "the enemy is named");
        StepUntil(() => Screens.NamedShooter is { IsMe: true }, 60, "the player is named");
        Assert.Equal(0, Shots());
        // 0.9 and then 0.2 seconds enclose the one second pause: nothing has fallen at 0.9,
        // something has at 1.1.
        Step(seconds: 0.9);
        Assert.Equal(0, Shots());
        Step(seconds: 0.2);
        Assert.NotEqual(0, Shots());

        // Tiles that are merely aimed at carry a target marker and do not count as shots.
        static int Shots() => Player.MyOpponent!.Grid.Tiles.Count(static tile => !tile.IsPlain() && !tile.IsTarget());
    }

    [Fact]
    public void There_is_one_match_at_a_time()
    {
        var first = GameSetup.Create();
        var second = new SceneObject("Another").Add(new GameSetup());
        // The late setup is destroyed while it is being added, and it logs an error that the test
        // has to expect.
        Assert.True(second.IsDestroyed);
        ExpectError("already a game setup");
        Assert.Same(first, GameSetup.Create());
    }
}
