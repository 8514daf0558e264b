/*
 * Plays a quick match against an opponent whose messages the test itself sends, and taps the same
 * spot on the screen while the enemy's board lies at each of four angles. The match is started
 * again and again until each angle has come up once. For each one the shot must land on the tile
 * that is seen at that spot.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Battle;

/// <summary>Strangers see each other's boards turned.</summary>
public sealed class TurnedBoardTests : MatchScreenTest
{
    [Fact]
    public void A_shot_falls_where_one_taps_however_the_board_lies()
    {
        GameScenes.Register(Host.Scenes);
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerQuickmatch, RuleType.SixShot, FleetSetupType.Standard);
        (setup.Player1Data, setup.Player2Data) = (Profile.GetPlayerData(), new HumanPlayerData { Name = "Bo", Id = "bo" });
        setup.StartGame();
        StepUntil(static () => Panel.CurrentPanel is FleetSetupPanel && !Panel.TransitionPlaying, 20, "the fleet is placed");
        Tap("RANDOM");
        Tap("START BATTLE");
        // These two calls stand for the opponent's messages; without them the first turn would
        // wait for somebody who is not there.
        GameStateManager.Instance.RPC_OnOpponentFinishedFleetSetup(FleetSetup.StandardDefault());
        Step(seconds: 1);
        GameStateManager.Instance.RPC_OnOpponentSentLoot([]);
        WaitForTurn(GameState.Player1Turn);
        // The tile that one sees at the left end of the second row.
        Dictionary<float, Vector2> expected = new() { [0] = new(0, 1), [90] = new(8, 0), [180] = new(9, 8), [270] = new(1, 9) };
        // On ten by ten tiles the middle lies at 4.5, so column 0 is 4.5 cells to the left and row
        // 1 is 3.5 cells up. Turned by 180 degrees, (0, 1) becomes (9 - 0, 9 - 1) = (9, 8).
        var centre = PlaceOf(Enemy.Grid, Enemy.Grid.Pose.WorldPosition);
        var cell = Vector2.Distance(PlaceOf(Enemy.Grid.GetTile(new(0, 0))!), PlaceOf(Enemy.Grid.GetTile(new(1, 0))!));
        for (var match = 0; expected.Count > 0; match++)
        {
            Assert.True(match < 100, "Some turns never come.");
            Observer.RaiseEvent_GameStarted(setup);
            // Removing the angle gives its tile and also marks it as done; an angle seen before
            // just starts another match. The four tiles differ, so an earlier shot cannot pass for
            // a later one.
            if (!expected.Remove(Enemy.Grid.StartLocalRotation.Z, out var place))
                continue;
            Step(seconds: 1);
            TapAt(centre + new Vector2(-4.5f * cell, 3.5f * cell));
            StepUntil(() => !Enemy.Grid.GetTile(place)!.IsPlain(), 5, $"a shot falls at {place}");
        }
    }
}
