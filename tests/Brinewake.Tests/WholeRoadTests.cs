using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

public sealed class WholeRoadTests : RoadTest
{
    [Fact]
    public void From_the_start_through_a_won_match_to_the_end()
    {
        StartProgram();
        Tap("SINGLE PLAYER/Tray/PLAY");
        WaitFor<GameRulePanel>();
        Tap("Streak");
        Tap("Continue");
        WaitFor<FleetSetupPanel>();
        Tap("RANDOM");
        Tap("START BATTLE");
        WaitFor(GameState.Player1Turn);

        // A miss lets the computer have its turn, too.
        Shoot(TilesOf(Player.MyOpponent!, withShip: false)[0]);
        WaitFor(GameState.Player2Turn);
        WaitFor(GameState.Player1Turn, 120);
        while (State == GameState.Player1Turn && TilesOf(Player.MyOpponent!, withShip: true) is [var target, ..])
        {
            Shoot(target);
            Step(seconds: 3);
        }
        WaitFor<GameResultsPanel>();
        Assert.Equal(GameOverResult.Win, GameSetup.Instance.ResultData!.gameOverResult);
        Step(seconds: 15);
        Tap("Results/Body/Buttons/Continue");
        WaitFor<MainNavigationSnapPanel>();
        Press(Key.Escape);
        Step(seconds: 1);
        Tap("Quit");
        Step(seconds: 1);
        Assert.True(Host.IsQuitting);
    }
}
