/*
 * Plays a match in real time on a disk delayed by 50 ms and prints its longest frame, once with
 * the game running on while it saves and once with it waiting. Each call of LongestFrame builds
 * its own host and folder, starts a match, steps to the turn of player 1 and then times the frames
 * of 20 seconds.
 */
using System.Diagnostics;

namespace Brinewake.Bench;

/// <summary>How long the longest frame of a match waits for a disk that is slower than any frame. Nothing is drawn.</summary>
static class DiskFigures
{
    const double SecondsOfMatch = 20;
    static readonly TimeSpan delay = TimeSpan.FromMilliseconds(50);

    public static void Print()
    {
        // The first match compiles the game.
        LongestFrame(runsOn: true);
        Figure.Print("On a disk that takes 50 ms more, a match's longest frame", LongestFrame(runsOn: true), "ms", "goal 16 ms");
        Figure.Print("    when every frame waits until it is stored", LongestFrame(runsOn: false), "ms", "");
    }

    static double LongestFrame(bool runsOn)
    {
        var home = Directory.CreateTempSubdirectory("brinewake-bench-");
        var longest = TimeSpan.Zero;
        using (var host = new HeadlessHost(new HostSettings { DataFolder = home.FullName, DiskDelay = delay, RunsOnWhileSaving = runsOn }))
        {
            BuiltInContent.Register(host.Assets);
            GameScenes.Register(host.Scenes);
            MatchScreenFigures.StartMatch();
            while (GameStateManager.Instance.CurrentGameState != GameState.Player1Turn)
                host.Step();
            for (var frames = SecondsOfMatch / HeadlessHost.FrameLength.TotalSeconds; frames > 0; frames--)
            {
                // Starts ahead of the shot, so that its work counts toward the same frame as the
                // step.
                var start = Stopwatch.GetTimestamp();
                if (frames % 25 == 0 && GameStateManager.Instance.CurrentGameState == GameState.Player1Turn)
                {
                    var target = Player.MyOpponent!.Grid.Tiles.First(static tile => tile.IsPlain());
                    GameStateManager.Instance.OnCurrentPlayerShotsAtTile(target);
                }
                host.Step();
                var lasted = Stopwatch.GetElapsedTime(start);
                longest = lasted > longest ? lasted : longest;
                // Real time has to pass as in a live match, or a save of 50 ms would stretch over
                // far more frames than it does there. A frame that took too long gets no pause.
                if (lasted < HeadlessHost.FrameLength)
                    Thread.Sleep(HeadlessHost.FrameLength - lasted);
            }
        }
        home.Delete(recursive: true);
        return longest.TotalMilliseconds;
    }
}
