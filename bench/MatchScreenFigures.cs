/*
 * Times the frames of a match that waits for the first player, with nothing changed from outside.
 * Print starts a match, steps the host until that turn comes, then takes medians for a whole frame
 * and for the host's step alone. StartMatch also serves the memory and paint figures, which need
 * the same match.
 */
using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>What a frame costs while the player thinks about his next shot, both boards before him.</summary>
static class MatchScreenFigures
{
    public static void Print()
    {
        if (Display.FindObstacle() is not null)
            return;
        using var game = new DrawnGame();
        var (host, renderer) = (game.Host, game.Renderer);
        StartMatch();
        while (GameStateManager.Instance.CurrentGameState != GameState.Player1Turn)
            host.Step();
        var (time, bytes) = ScreenFigures.Measure(host, renderer, static _ => { });
        Figure.Print("The match screen, waiting for a shot: a frame", time, "ms", "goal 1 ms");
        Figure.Print("    of it the game, before anything is drawn", MeasureSteps(host), "ms", "");
        Figure.Print("    allocated", bytes, "B", "goal 200 B");
    }

    /// <summary>Against the computer, without a fleet to place.</summary>
    public static void StartMatch(FleetSetupType composition = FleetSetupType.Standard)
    {
        // StartGame comes last because it begins the match from this setup, so the rules and the
        // first player's fleet must be in it by then.
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) =
            (GameType.SinglePlayer, RuleType.Streak, composition, Difficulty.Medium);
        setup.Player1Data = Profile.GetPlayerData(composition);
        setup.StartGame();
    }

    static double MeasureSteps(HeadlessHost host)
    {
        // With 600 steps the median is hardly moved by a few slow ones.
        const int steps = 600;
        var time = new Figure(steps);
        for (var i = 0; i < steps; i++)
        {
            var start = Stopwatch.GetTimestamp();
            host.Step();
            time.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return time.Median;
    }
}
