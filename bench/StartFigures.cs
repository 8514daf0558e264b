using System.Diagnostics;
using System.Globalization;

namespace Brinewake.Bench;

/// <summary>Starts the program itself and reads what it says of its first picture.</summary>
static class StartFigures
{
    const int Runs = 5;

    public static void Print()
    {
        var seconds = new Figure(Runs);
        var memory = new Figure(Runs);
        var home = Directory.CreateTempSubdirectory("brinewake-bench-");
        for (var run = 0; run < Runs; run++)
        {
            var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Brinewake.dll"), "--picture", Path.Combine(home.FullName, "first.png")])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["XDG_DATA_HOME"] = home.FullName }, // the player's own data stay as they are
            };
            using var program = Process.Start(start)!;
            var complaints = program.StandardError.ReadToEndAsync();
            foreach (var line in program.StandardOutput.ReadToEnd().Split('\n'))
            {
                var words = line.Split(' ');
                if (words is ["first", "picture", "after", var time, "s"])
                    seconds.Add(double.Parse(time, CultureInfo.InvariantCulture));
                else if (words is ["memory", var size, "MB"])
                    memory.Add(double.Parse(size, CultureInfo.InvariantCulture));
            }
            if (program.WaitForExit(TimeSpan.FromSeconds(10)) && program.ExitCode != 0)
                Console.WriteLine(complaints.Result);
        }
        home.Delete(recursive: true);
        Figure.Print("From start to first picture", seconds.Median, "s", "goal 1 s");
        Figure.Print("Memory with the sea on screen", memory.Median, "MB", "goal 200 MB");
    }
}
