/*
 * Plays one friend match to its end between two separate runs of the game and compares the turns
 * counted here with the record that the server keeps. Begin sets up each side, Ida picks the
 * rules, both place random fleets, and then the runs shoot in turn until Bo has no ship left.
 */
using Brinewake.Line;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>A match by events from player to player, which the server records.</summary>
public sealed class AsyncMatchTests : TwoPlayerTest
{
    [Fact]
    public void The_record_tells_every_turn_of_a_match()
    {
        var (ida, bo) = (LineOf(Ida).ProfileId!, LineOf(Bo).ProfileId!);
        In(Ida, () => Begin(bo, static () => CorvaneNetworkManager.CreateCustomGame("", GameType.MultiPlayerPlayWithFriends, null)));
        In(Bo, () => Begin(ida, static () => CorvaneNetworkManager.ConnectToCustomGame("", GameType.MultiPlayerPlayWithFriends)));
        In(Ida, () =>
        {
            WaitFor<GameRulePanel>(20);
            Tap("OneShot");
            Tap("Continue");
        });
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            In(game, () =>
            {
                WaitFor<FleetSetupPanel>(30);
                Tap("RANDOM");
                Tap("START BATTLE");
            });
        }
        var turns = 0;
        // Ida aims at a ship each time and Bo at empty water, so she is the one who wins.
        while (Of(Ida, static () => Enemy.RemainingShips) > 0)
        {
            In(Ida, () =>
            {
                WaitForTurn();
                Shoot(TilesOf(Enemy, withShip: true)[0]);
            });
            turns++;
            // The last turn is Ida's. Without this check Bo would wait for a turn that does not
            // come.
            if (Of(Ida, static () => Enemy.RemainingShips) == 0)
                break;
            In(Bo, () =>
            {
                WaitForTurn(GameState.Player2Turn);
                Shoot(TilesOf(Enemy, withShip: false)[0]);
            });
            turns++;
        }
        AsyncMatchState? kept = null;
        In(Ida, () =>
        {
            Step(seconds: 2);
            var match = Host.Scenes.Find<BackendAsyncMultiPlayerManager>()!.MatchData.MatchId;
            LineOf(Ida).Call(new ReadAsyncMatch(match), answer => kept = answer.Read<AsyncMatchState>());
            StepUntil(() => kept is not null, 10, "the record is read");
        });
        var told = new AsyncMultiPlayerMatchData(Json.AsRecord(Json.Read(kept!.MatchState!.Value.Text)));
        Assert.Equal((true, turns, GameState.GameOver), (kept.IsComplete, told.FinishedTurns.Count, told.GameState));
        // The last turn carries all shots its player has fired so far. After 5 turns Ida has fired
        // in the 1st, 3rd and 5th, and 5 / 2 + 1 gives 3.
        Assert.Equal(turns % 2 == 0 ? turns / 2 : (turns / 2) + 1, told.FinishedTurns[^1].Shots.Count);
    }

    /// <summary>
    /// Settings, networker and opponent have to be in place before enter runs, because creating or
    /// joining the match builds on them. An earlier GameSetup is ended first.
    /// </summary>
    static void Begin(string opponent, Action enter)
    {
        GameSetup.Kill();
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerPlayWithFriends, RuleType.Streak, FleetSetupType.Standard);
        CorvaneNetworkManager.SetNetworker(new AsyncMultiPlayerNetworker());
        CorvaneNetworkManager.SetOpponentId(opponent);
        enter();
    }
}
