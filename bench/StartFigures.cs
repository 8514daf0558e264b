using System.Diagnostics;
using System.Globalization;

namespace Brinewake.Bench;

/// <summary>Starts the program itself and reads what it says of its first picture.</summary>
static class StartFigures
{
    const int Runs = 5;

    /// <summary>The program as players get it: what lies beside this one has still to be compiled when it runs.</summary>
    const string PathOfProgram = "../../../../src/Brinewake/bin/Release/net10.0/Brinewake.dll";

    public static void Print()
    {
        var seconds = new Figure(Runs);
        var menu = new Figure(Runs);
        var memory = new Figure(Runs);
        var home = Directory.CreateTempSubdirectory("brinewake-bench-");
        KnowTheLesson(home);
        for (var run = 0; run < Runs; run++)
        {
            using var program = Process.Start(Program(home, "none", "--picture", Path.Combine(home.FullName, "first.png")))!;
            var complaints = program.StandardError.ReadToEndAsync();
            foreach (var line in program.StandardOutput.ReadToEnd().Split('\n'))
            {
                var words = line.Split(' ');
                if (words is ["first", "picture", "after", var time, "s"])
                    seconds.Add(double.Parse(time, CultureInfo.InvariantCulture));
                else if (words is ["menu", "after", var later, "s"])
                    menu.Add(double.Parse(later, CultureInfo.InvariantCulture));
                else if (words is ["memory", var size, "MB"])
                    memory.Add(double.Parse(size, CultureInfo.InvariantCulture));
            }
            if (program.WaitForExit(TimeSpan.FromSeconds(10)) && program.ExitCode != 0)
                Console.WriteLine(complaints.Result);
        }
        Figure.Print("From start to first picture", seconds.Median, "s", "goal 1 s");
        Figure.Print("    to the menu", menu.Median, "s", "goal 0.5 s");
        Figure.Print("Memory with the sea on screen", memory.Median, "MB", "goal 200 MB");
        Figure.Print("Processors that the idle menu keeps busy", MeasureIdleMenu(home), "", "goal 1");
        home.Delete(recursive: true);
    }

    /// <summary>A newcomer would be asked a question before the menu.</summary>
    internal static void KnowTheLesson(DirectoryInfo home) => File.WriteAllText(
        Path.Combine(home.CreateSubdirectory("Brinewake").FullName, "preferences.json"), """{"s:userflags":"{\"hasSeenTutorial\":true}"}""");

    static double MeasureIdleMenu(DirectoryInfo home)
    {
        const int settling = 6, measured = 8;
        using var program = Process.Start(Program(home, "none"))!;
        Thread.Sleep(TimeSpan.FromSeconds(settling));
        program.Refresh();
        var (before, watch) = (program.TotalProcessorTime, Stopwatch.StartNew());
        Thread.Sleep(TimeSpan.FromSeconds(measured));
        program.Refresh();
        var busy = (program.TotalProcessorTime - before) / watch.Elapsed;
        program.Kill();
        program.WaitForExit();
        return busy;
    }

    internal static ProcessStartInfo Program(DirectoryInfo home, string server, params string[] arguments) => new(
        "dotnet", [Path.GetFullPath(PathOfProgram, AppContext.BaseDirectory), .. arguments])
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
        Environment = { ["XDG_DATA_HOME"] = home.FullName, ["BRINEWAKE_SERVER"] = server }, // the player's own data stay as they are
    };
}
