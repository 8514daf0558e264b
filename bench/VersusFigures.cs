using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>How smoothly two fleets come into battle, from the first frame that shows them until the boards are there.</summary>
static class VersusFigures
{
    public static void Print()
    {
        if (Display.FindObstacle() is not null)
            return;
        foreach (var composition in new[] { FleetSetupType.Standard, FleetSetupType.Russian })
            Print(composition);
    }

    static void Print(FleetSetupType composition)
    {
        using var game = new DrawnGame();
        Profile.SetCurrentFleetSetupType(composition);
        MatchScreenFigures.StartMatch(composition);
        var times = new List<double>();
        while (times.Count == 0 || Panel.CurrentPanel is OpponentsPresentationPanel)
        {
            var start = Stopwatch.GetTimestamp();
            game.Host.Step();
            game.Renderer.Draw(DrawnGame.Width, DrawnGame.Height);
            ScreenFigures.Finish();
            var taken = Stopwatch.GetElapsedTime(start);
            if (Panel.CurrentPanel is OpponentsPresentationPanel)
                times.Add(taken.TotalMilliseconds);
            // What workers make meanwhile must have as much time as in a game.
            if (taken < HeadlessHost.FrameLength)
                Thread.Sleep(HeadlessHost.FrameLength - taken);
        }
        // The first frames make the pictures, behind a cover.
        var covered = times.Take(FaceplateController.FramesToSettle).Max();
        times.RemoveRange(0, FaceplateController.FramesToSettle);
        times.Sort();
        Figure.Print($"Two fleets come into battle, {composition}: most frames", times[times.Count / 2], "ms", "");
        Figure.Print("    99 of 100 frames", times[times.Count * 99 / 100], "ms", "goal 16 ms");
        Figure.Print("    the longest frame before, behind the cover", covered, "ms", "");
    }
}
