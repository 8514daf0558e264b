/*
 * Starts the real program as a process of its own, gives it a sound card that writes into a named
 * pipe, and passes once something louder than silence comes through. The test first lays the pipe,
 * the sound configuration and the player's preferences into a temporary folder, and starts the
 * program last, with environment variables that lead it there. Hears then reads the pipe at the
 * speed of playback until it finds sound, the program ends or the patience runs out.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinewake.Tests;

/// <summary>Listens to the program itself: a sound card made of a pipe takes what it plays.</summary>
public sealed class SoundOutputTests : IDisposable
{
    const int FramesPerSecond = 48000;
    /// <summary>
    /// A twentieth of a second with two floats to a frame: 48000 / 20 * 2 = 4800 floats, which
    /// Hears reads as 19200 bytes.
    /// </summary>
    const int FloatsPerPart = FramesPerSecond / 20 * 2;
    const float Audible = 0.01f;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(60);
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("brinewake-sound-");

    [Fact]
    public async Task What_it_plays_reaches_the_sound_card()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only here a sound card can be made of a file.");
        Assert.SkipUnless(Engine.Desktop.Display.FindObstacle() is null, "There is no display to start on.");
        var pipe = Path.Combine(home.FullName, "card");
        using (var make = Process.Start("mkfifo", pipe))
            await make.WaitForExitAsync(TestContext.Current.CancellationToken);
        var card = Path.Combine(home.FullName, "card.conf");
        // The null slave throws the sound away and keeps no time of its own, so it is the reader
        // of the pipe who has to set the pace.
        await File.WriteAllTextAsync(card, $$"""
            pcm.!default { type file slave.pcm { type null } file "{{pipe}}" format raw }
            ctl.!default { type null }
            """, TestContext.Current.CancellationToken);
        // Its music begins in the menu, so nobody must be asked on the way there.
        await File.WriteAllTextAsync(
            Path.Combine(home.CreateSubdirectory("Brinewake").FullName, "preferences.json"), """{"s:userflags":"{\"hasSeenTutorial\":true}"}""",
            TestContext.Current.CancellationToken);
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Brinewake.dll")]);
        (start.Environment["ALSA_CONFIG_PATH"], start.Environment["XDG_DATA_HOME"]) = (card, home.FullName);
        start.Environment["BRINEWAKE_SERVER"] = "none";
        // Opened for both ways, so that it waits for nobody.
        await using var stream = new FileStream(pipe, FileMode.Open, FileAccess.ReadWrite);
        using var program = Process.Start(start)!;
        try
        {
            Assert.True(await Hears(stream, program), "The program stays silent.");
        }
        finally
        {
            program.Kill();
        }
    }

    public void Dispose() => home.Delete(recursive: true);

    /// <summary>Takes the sound at the pace of a real card until there is some.</summary>
    static async Task<bool> Hears(FileStream stream, Process program)
    {
        var (part, watch) = (new byte[FloatsPerPart * sizeof(float)], Stopwatch.StartNew());
        for (var parts = 1; watch.Elapsed < patience && !program.HasExited; parts++)
        {
            // The test's own handle can write too, so a pipe without sound has no end and the read
            // just hangs. After the patience the wait throws, which fails the test without the
            // message about silence.
            await stream.ReadExactlyAsync(part, TestContext.Current.CancellationToken).AsTask()
                .WaitAsync(patience, TestContext.Current.CancellationToken);
            if (MemoryMarshal.Cast<byte, float>(part).ContainsAnyExceptInRange(-Audible, Audible))
                return true;
            // Part 3 is due at 0.15 seconds: read after 0.10, it is followed by a wait of 0.05.
            // Whoever is late reads on at once.
            var early = TimeSpan.FromSeconds(parts / 20.0) - watch.Elapsed;
            if (early > TimeSpan.Zero)
                await Task.Delay(early, TestContext.Current.CancellationToken);
        }
        return false;
    }
}
