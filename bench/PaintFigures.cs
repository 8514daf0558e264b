/*
 * Measures two things about paints: the delay from lifting the finger to the frame with the
 * painted ship, and the cost of a match frame with and without painted fleets. Print runs the taps
 * first, in the paint window over the start scene, and then starts a match in the same game. The
 * taps are timed by the local Draw, which includes the wait for the graphics, while the match
 * frames go through ScreenFigures.Measure, which leaves that wait out.
 */
using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>How soon a paint shows on the ship, and what painted fleets cost a match.</summary>
static class PaintFigures
{
    /// <summary>A finger rests on the glass for about a tenth of a second.</summary>
    const int FramesOfTap = 5;

    public static void Print()
    {
        if (Display.FindObstacle() is not null)
            return;
        using var game = new DrawnGame();
        var (host, renderer) = (game.Host, game.Renderer);
        PrintTaps(host, renderer);
        MatchScreenFigures.StartMatch();
        while (GameStateManager.Instance.CurrentGameState != GameState.Player1Turn)
            host.Step();
        // The plain fleets are measured again at the end, so that a drift over the run is not
        // mistaken for the cost of the paint.
        foreach (var (fleets, paint) in ((string, string?)[])[("plain", null), ("painted", "P4_V0"), ("plain again", null)])
        {
            host.Scenes.FindAll<UnitModel>().ForEach(ship => ship.AttachPaintJob(paint));
            Figure.Print($"A frame of a match, the fleets {fleets}", ScreenFigures.Measure(host, renderer, static _ => { }).Milliseconds, "ms", "goal: the same");
        }
    }

    /// <summary>Each paint once, until the frame that shows it is drawn.</summary>
    static void PrintTaps(HeadlessHost host, Renderer renderer)
    {
        host.Scenes.Load(BaseRotationHandler.StartScene);
        host.Step(120);
        PaintJobWindow.ShowWindow(Profile.GetBlueprint(UnitType.Battleship, FleetType.Neutral, 0)!, WindowPriority.Alert);
        Draw(60);
        var (change, frame) = (new Figure(PaintJobCode.All.Count), new Figure(PaintJobCode.All.Count));
        foreach (var paint in PaintJobCode.All)
        {
            var swatch = host.Scenes.FindObject(part => part.Path.EndsWith($"{paint}/Swatch", StringComparison.Ordinal))!;
            // The list is scrolled to the swatch and drawn before its place is read, because
            // scrolling moves it and the touch has to land on it.
            swatch.GetInParents<ScrollView>()!.JumpTo(swatch.Element!);
            Draw(2);
            // One frame with no finger down gives the share that this screen costs anyway.
            frame.Add(Draw(1));
            var at = host.PlaceOf(swatch);
            host.Touches.Down(0, at);
            Draw(FramesOfTap);
            host.Touches.Up(0, at);
            // Only the first frame after the finger lifts is timed; the frames of the press itself
            // are left out.
            change.Add(Draw(1));
            Draw(2);
        }
        Figure.Print("From the end of a tap on a paint to the painted ship", change.Median, "ms", "goal 16 ms");
        Figure.Print("    of it any frame of this screen", frame.Median, "ms", "");

        // Gives the time of all the frames together, not of one, so the timed calls ask for a
        // single frame.
        double Draw(int frames)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < frames; i++)
            {
                host.Step();
                renderer.Draw(DrawnGame.Width, DrawnGame.Height);
                ScreenFigures.Finish();
            }
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }
}
