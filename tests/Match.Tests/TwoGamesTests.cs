/*
 * Runs two games side by side and checks that they stay apart. Each test makes a SeparateRun per
 * player and hands code to In, which runs it against that player's game, so Enemy or Press concern
 * his match alone. One test compares the state of both games, the other the way back from a
 * background thread.
 */
using Quarvel.Corvane;

namespace Brinewake.Tests;

/// <summary>Two players, each before his own machine.</summary>
public sealed class TwoGamesTests : RoadTest
{
    [Fact]
    public void Each_plays_his_own_game_on_one_clock()
    {
        var (ida, bo) = (StartRun("Ida"), StartRun("Bo"));
        foreach (var game in (SeparateRun[])[ida, bo])
            In(game, StartProgram);
        In(ida, () =>
        {
            StartMatch(RuleType.Streak);
            Shoot(TilesOf(Enemy, withShip: true)[0]);
        });
        In(bo, () =>
        {
            Assert.False(GameStateManager.IsAvailable);
            Press(Key.Escape);
            Answer("Quit");
        });
        Assert.Equal((false, true), (ida.Host.IsQuitting, bo.Host.IsQuitting));
        Assert.Equal(ida.Host.Clock.Frame, bo.Host.Clock.Frame);
        // Ida's one shot must be the only mark, whatever Bo pressed meanwhile.
        In(ida, () => Assert.Single(Enemy.Grid.Tiles, static tile => !tile.IsPlain()));
    }

    [Fact]
    public void What_comes_from_other_threads_reaches_the_game_that_asked()
    {
        SeparateRun[] runs = [StartRun("Ida"), StartRun("Bo")];
        var answers = new Dictionary<SeparateRun, Engine.Host>();
        using var allHaveAsked = new ManualResetEventSlim();
        foreach (var run in runs)
        {
            In(run, () => new Thread(() =>
            {
                // Neither thread may post before both runs have asked, so an answer cannot land
                // right merely because one run was alone.
                allHaveAsked.Wait();
                MainThreadDispatcher.RunOnMainThread(() => answers[run] = Engine.Host.Current);
            }).Start());
        }
        allHaveAsked.Set();
        StepWhileWorking(() => answers.Count == runs.Length);
        Assert.All(runs, run => Assert.Same(run.Host, answers[run]));
    }
}
