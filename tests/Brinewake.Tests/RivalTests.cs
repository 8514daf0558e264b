using System.Diagnostics;
using System.Text.Json;

namespace Brinewake.Tests;

/// <summary>Starts the rival as a process and talks to it as a trial does.</summary>
public sealed class RivalTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake-rival-");
    Process? rival;

    [Fact]
    public void It_plays_a_match_that_goes_on_after_it_was_killed()
    {
        Start();
        foreach (var button in (string[])["SINGLE PLAYER/Tray/PLAY", "Chain", "Continue", "RANDOM", "START BATTLE"])
            Do($"tap {button}");
        Do("wait Player1Turn");
        Do("fire 3 4");
        Assert.NotEqual('.', Tell().GetProperty("enemy")[4].GetString()![3]);
        Assert.StartsWith("no ", Ask("fire 3 4"), StringComparison.Ordinal);
        Do("wait Player1Turn");
        var before = Tell();
        rival!.Kill();

        Start();
        Do("tap CONTINUE MATCH");
        Do("wait Player1Turn");
        var after = Tell();
        foreach (var member in (string[])["turn", "own", "enemy"])
            Assert.Equal(before.GetProperty(member).GetRawText(), after.GetProperty(member).GetRawText());
        Do("play");
        Do("wait GameResultsPanel");
        Assert.Equal("GameOver", Tell().GetProperty("state").GetString());
        Do("quit");
        Assert.True(rival.WaitForExit(TimeSpan.FromSeconds(30)));
        Assert.Equal(0, rival.ExitCode);
    }

    [Fact]
    public void Each_line_gets_one_answer_whatever_it_says()
    {
        Start();
        string[] hostile =
        [
            "", " ", "fire", "fire 1", "fire 99999999999 1", "fire 3 4", "tap", "tap /", "tap No/Such", "wait", "speed 0", "speed NaN", "play now",
            "\0\u001b[2J", "QUIT", new('x', 100_000),
        ];
        foreach (var line in hostile)
            Assert.StartsWith("no ", Ask(line), StringComparison.Ordinal);
        Assert.Equal("MainNavigationSnapPanel", Tell().GetProperty("screen").GetString());
        rival!.StandardInput.Write("tap SINGLE PLA");
        rival.StandardInput.Close();
        Assert.True(rival.WaitForExit(TimeSpan.FromSeconds(30)));
        Assert.Equal(0, rival.ExitCode);
    }

    public void Dispose()
    {
        if (rival is { HasExited: false })
            rival.Kill();
        rival?.WaitForExit();
        folder.Delete(recursive: true);
    }

    void Start()
    {
        rival?.WaitForExit();
        rival = Process.Start(new ProcessStartInfo(
            "dotnet", [Path.Combine(AppContext.BaseDirectory, "Brinewake.Rival.dll"), "--data", folder.FullName, "--seed", "5"])
        { RedirectStandardInput = true, RedirectStandardOutput = true });
        Do("speed 1000");
        Do("wait MainNavigationSnapPanel");
    }

    string Ask(string line)
    {
        rival!.StandardInput.Write($"{line}\n");
        rival.StandardInput.Flush();
        return rival.StandardOutput.ReadLine() ?? throw new EndOfStreamException($"The rival has ended over \"{line}\".");
    }

    void Do(string line) => Assert.Equal("ok", Ask(line));
    JsonElement Tell() => JsonElement.Parse(Ask("state"));
}
