using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Brinewake.Server.Tests;

namespace Brinewake.Bench;

/// <summary>How much later the menu comes when the player is signed in on the way to it, and when nobody answers.</summary>
static class LoginFigures
{
    const int Runs = 9;

    public static void Print() => Measure().GetAwaiter().GetResult();

    static async Task Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brinewake-bench-");
        var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        await using (var server = await ServerProcess.Start(folder.FullName))
        {
            (string Name, string Server, string Goal, Figure Seconds)[] cases =
            [
                ("From start to the menu, without a server", "none", "", new Figure(Runs)),
                ("    with one that is off", "http://127.0.0.1:9", "the same", new Figure(Runs)),
                ("    with one", server.Address, "0.1 s more", new Figure(Runs)),
            ];
            // In turn, since other programs of this machine come and go.
            for (var run = 0; run < Runs; run++)
            {
                foreach (var (name, address, _, seconds) in cases)
                    seconds.Add(TimeMenu(folder, name, address));
            }
            foreach (var (name, _, goal, seconds) in cases)
                Figure.Print(name, seconds.Median, "s", goal);
            Figure.Print("    with a silent one", TimeMenu(folder, "silent", $"http://{silent.LocalEndpoint}"), "s", "under 10 s");
        }
        silent.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>Each case is a player of his own, who has been there before from the second run on.</summary>
    static double TimeMenu(DirectoryInfo folder, string player, string server)
    {
        var home = folder.CreateSubdirectory(player.Trim());
        if (!home.EnumerateDirectories().Any())
            StartFigures.KnowTheLesson(home);
        using var program = Process.Start(StartFigures.Program(home, server, "--picture", Path.Combine(home.FullName, "menu.png")))!;
        var complaints = program.StandardError.ReadToEndAsync();
        var said = program.StandardOutput.ReadToEnd().Split('\n').Select(static line => line.Split(' '));
        program.WaitForExit();
        return said.FirstOrDefault(static words => words is ["menu", "after", _, "s"]) is { } menu
            ? double.Parse(menu[2], CultureInfo.InvariantCulture)
            : throw new InvalidOperationException(complaints.Result);
    }
}
