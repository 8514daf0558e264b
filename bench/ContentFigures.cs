/*
 * Times the content check against a server process and prints two figures: the very first check,
 * and the median of nine later ones, for which the code is already compiled. Measure owns the
 * server and its folder; TimeCheck builds a new host and line for each check and signs in before
 * the clock starts.
 */
using System.Diagnostics;
using Brinewake.Server.Tests;

namespace Brinewake.Bench;

/// <summary>What a start pays for asking the server whether there is anything new, when there is not.</summary>
static class ContentFigures
{
    const int Runs = 9;

    /// <summary>
    /// GetResult blocks until all is measured and throws a failure of Measure as it is, not
    /// wrapped.
    /// </summary>
    public static void Print() => Measure().GetAwaiter().GetResult();

    static async Task Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brinewake-bench-");
        await using (var server = await ServerProcess.Start(folder.FullName))
        {
            var first = await TimeCheck(folder, server.Address);
            var later = new Figure(Runs);
            for (var run = 0; run < Runs; run++)
                later.Add(await TimeCheck(folder, server.Address));
            Figure.Print("The content check, when its code is compiled", later.Median, "ms", "goal 50 ms");
            Figure.Print("    before that", first, "ms", "");
        }
        // Comes after the block that disposes of the server, which was started on this folder.
        folder.Delete(recursive: true);
    }

    static async Task<double> TimeCheck(DirectoryInfo folder, string server)
    {
        // The checks share the folder "game", so later ones find what the first stored there.
        using var host = new HeadlessHost(new HostSettings { DataFolder = folder.CreateSubdirectory("game").FullName });
        host.Scenes.Register("Quay", static () => { });
        host.Scenes.Load("Quay");
        host.Step();
        await using var line = new ServerLine(new LineSettings { Servers = [server], Post = host.Post, Time = TimeProvider.System });
        host.AwaitsAnswer = () => line.AwaitsAnswer;
        GameScenes.Connect(line).Init(null, static () => { });
        if (!host.StepUntil(static () => BAASManager.IsAvailable, 10))
            throw new InvalidOperationException("The server did not let the game in.");
        var isDone = false;
        var begin = Stopwatch.GetTimestamp();
        ContentDownloadManager.HandleContentDependenciesDownload(() => isDone = true);
        host.StepUntil(() => isDone, 10);
        return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
    }
}
