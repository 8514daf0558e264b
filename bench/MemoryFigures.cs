/*
 * Measures the memory of a match in child processes, so that what the other figures hold is not
 * counted. Print starts this same assembly with the word in Player, on which the program calls
 * Play to open a window and attach this component. Its Steps wait for the menu, start a match, let
 * it settle and write one line. Print reads that line from the children, one after the other, and
 * reports medians.
 */
using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>Plays from the menu into a match, in a process and a window of its own, and tells what memory that takes.</summary>
sealed class MemoryFigures : Component
{
    /// <summary>The word that makes this program the one that plays.</summary>
    public const string Player = "play-into-a-match";
    const int Runs = 3;
    required public DesktopHost Window { get; init; }

    public static void Print()
    {
        if (Display.FindObstacle() is not null)
            return;
        var (most, settled) = (new Figure(Runs), new Figure(Runs));
        for (var run = 0; run < Runs; run++)
        {
            using var program = Process.Start(
                new ProcessStartInfo("dotnet", [typeof(MemoryFigures).Assembly.Location, Player]) { RedirectStandardOutput = true })!;
            foreach (var line in program.StandardOutput.ReadToEnd().Split('\n'))
            {
                // Only a line of exactly three words that starts with megabytes counts, such as
                // "megabytes 231 198"; other output of the child is skipped.
                if (line.Split(' ') is ["megabytes", var peak, var now])
                {
                    most.Add(int.Parse(peak));
                    settled.Add(int.Parse(now));
                }
            }
        }
        Figure.Print("Memory in a match", settled.Median, "MB", "goal 195 MB");
        Figure.Print("    at most, while it loads", most.Median, "MB", "goal 220 MB");
    }

    public static void Play()
    {
        using var host = DesktopHost.TryOpen(new HostSettings { Title = "Brinewake figures" }, GameScenes.Start)!;
        var player = new SceneObject(nameof(MemoryFigures));
        player.KeepAcrossScenes();
        player.Add(new MemoryFigures { Window = host });
        host.Run();
    }

    protected override void Started() => Run(Steps());

    IEnumerator<Wait> Steps()
    {
        yield return Wait.Until(static () => Panel.CurrentPanel is not null);
        yield return Wait.Seconds(2);
        MatchScreenFigures.StartMatch();
        // IsAvailable is asked first, so that Instance is not read before it holds.
        yield return Wait.Until(static () => GameSceneManager.IsAvailable && GameStateManager.Instance.CurrentGameState == GameState.Player1Turn);
        yield return Wait.Seconds(8);
        using var process = Process.GetCurrentProcess();
        // Shifting by 20 divides the bytes by 1,048,576 and drops the fraction. The line must keep
        // the form that Print looks for.
        Console.WriteLine($"megabytes {process.PeakWorkingSet64 >> 20} {process.WorkingSet64 >> 20}");
        Window.Quit();
    }
}
