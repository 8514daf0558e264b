using System.Diagnostics;
using System.Text.Json;

namespace Brinewake.Rival.Tests;

/// <summary>
/// The rival as a process that a trial talks to and may kill. The next one on its folder is the same player. DIARIES=FOLDER before the test keeps
/// what each of them has seen.
/// </summary>
sealed class RivalProcess : IDisposable
{
    public const int MostWindows = 10;
    static readonly string seed = Environment.GetEnvironmentVariable("SEED") ?? "5";
    static readonly string? diaries = Environment.GetEnvironmentVariable("DIARIES");
    readonly Process process;

    RivalProcess(Process process) => this.process = process;

    /// <summary>Ends in the menu.</summary>
    public RivalProcess(string folder, params string[] arguments)
    {
        process = Run(folder, arguments);
        try
        {
            Do("speed 1000");
            Do("wait MainNavigationSnapPanel");
            Do("show sp");
        }
        catch (Exception)
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Waits for nothing: the game may lead its player back into a match at once.</summary>
    public static RivalProcess Return(string folder, params string[] arguments) => new(Run(folder, arguments));

    public string Ask(string line)
    {
        Say(line);
        return Listen();
    }

    /// <summary>The answer to the oldest line that has none yet.</summary>
    public string Listen() => process.StandardOutput.ReadLine() ?? throw new EndOfStreamException("The rival has ended over a line.");

    public void Do(string line)
    {
        var answer = Ask(line);
        if (answer != "ok")
            Assert.Fail($"\"{line}\" was answered with: {answer} {Ask("state")}");
    }

    /// <summary>A window that tells of a reward may come at any moment. What lies below it may have a "Close", too.</summary>
    public void Insist(string order)
    {
        var answer = Ask(order);
        for (var windows = 0; answer != "ok" && windows < MostWindows && Ask("tap Buttons/Close") == "ok"; windows++)
            answer = Ask(order);
        Assert.True(answer == "ok", $"{answer} {Ask("state")}");
    }

    /// <summary>Goes from the menu into a match against the computer.</summary>
    public void StartMatch()
    {
        foreach (var button in (string[])["SINGLE PLAYER", "Chain", "Continue", "RANDOM", "START BATTLE"])
            Insist($"tap {button}");
        Do("wait Player1Turn");
    }

    public JsonElement Tell() => JsonElement.Parse(Ask("state"));

    /// <summary>Does not wait for the answer.</summary>
    public void Say(string line)
    {
        process.StandardInput.Write($"{line}\n");
        process.StandardInput.Flush();
    }

    /// <summary>Breaks off in the middle of a line.</summary>
    public void BreakOff(string line)
    {
        process.StandardInput.Write(line);
        process.StandardInput.Close();
    }

    /// <summary>Waits until it has ended by itself.</summary>
    public int End()
    {
        Assert.True(process.WaitForExit(TimeSpan.FromSeconds(30)));
        return process.ExitCode;
    }

    /// <summary>While somebody else may still listen to it.</summary>
    public void Kill() => process.Kill();

    /// <summary>Kills it without a farewell.</summary>
    public void Dispose()
    {
        Kill();
        process.WaitForExit();
        process.Dispose();
    }

    static Process Run(string folder, string[] arguments)
    {
        string[] diary = diaries is null ? [] : ["--diary", Path.Combine(Directory.CreateDirectory(diaries).FullName, Path.GetFileName(folder))];
        return Process.Start(new ProcessStartInfo(
            "dotnet", [Path.Combine(AppContext.BaseDirectory, "Brinewake.Rival.dll"), "--data", folder, "--seed", seed, .. diary, .. arguments])
        { RedirectStandardInput = true, RedirectStandardOutput = true })!;
    }
}
