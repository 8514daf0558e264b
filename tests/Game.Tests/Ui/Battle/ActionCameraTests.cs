namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class ActionCameraTests : MatchScreenTest
{
    ActionCameraView View => Host.Scenes.Find<ActionCameraView>(includeInactive: true)!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_window_beside_the_ship_that_sinks_shows_it_until_the_next_turn(bool isHigh)
    {
        StartMatch(RuleType.Streak, isHigh);
        var ship = Enemy.ListUnits[0];
        Sink(ship);
        Step(seconds: 0.5);
        Assert.True(View.IsShown);
        var window = Find<Picture>("Sinking/Window").Owner.Element!;
        foreach (var cell in ship.Connectors)
            Assert.False(window.Area.Contains(window.ToLocal(PlaceOf(cell.ConnectedTile!))));
        Sink(Enemy.ListUnits[1]);
        Step(seconds: 2.3);
        Assert.True(View.IsShown);
        Shoot(WaterOf(Enemy)[0]);
        WaitForTurn(GameState.Player2Turn);
        Assert.False(View.IsShown);
    }

    static void Sink(BattleUnit ship)
    {
        foreach (var cell in ship.Connectors)
            GameStateManager.Instance.OnCurrentPlayerShotsAtTile(cell.ConnectedTile!);
    }
}
