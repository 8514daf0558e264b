/*
 * Checks that a link clicked on a Linux desktop reaches the program through the entry that
 * MenuEntry writes. Both tests write an entry into DataFolder and let a real desktop tool start
 * it: gio in one, xdg-open in the other. PATH is narrowed to DataFolder only while the entry is
 * written and put back before the tool runs; Dispose does so again in case a test ends in between.
 */
using System.Diagnostics;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class MenuEntryTests : SceneTest
{
    readonly string pathBefore = Environment.GetEnvironmentVariable("PATH")!;

    /// <summary>The desktop's own reader has the last word on what it starts.</summary>
    [Fact]
    public void A_link_reaches_the_program_as_one_word_wherever_it_lies()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/gio"), "Only a Linux desktop has such entries.");
        // The second name holds spaces, both kinds of quotes, a dollar sign, backticks and a
        // backslash, all of which the entry must quote for its reader.
        foreach (var folder in new[] { "old", """Ida's "$HOME" `id` \ ship""" })
        {
            var program = Path.Combine(Directory.CreateDirectory(Path.Combine(DataFolder, folder)).FullName, "Game");
            var heard = program + ".heard";
            // Writes the number of its arguments and the first of them. The file gets its final
            // name only when it is complete, so whoever sees it can read it all.
            File.WriteAllText(program, $"#!/bin/sh\nprintf '%s\\n' \"$#\" \"$1\" > \"$0.part\"\nmv \"$0.part\" \"$0.heard\"\n");
            // Other systems were skipped above; this check repeats it in a form that the platform
            // analysis understands.
            if (OperatingSystem.IsLinux())
                File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            Environment.SetEnvironmentVariable("PATH", DataFolder); // the player's own desktop stays as it is
            MenuEntry.Write(DataFolder, "brinewake", "Brinewake", program, program + ".png");
            Environment.SetEnvironmentVariable("PATH", pathBefore);
            const string link = "brinewake:gift?giftcode=$(id)'`id`";
            using var desktop = Process.Start("/usr/bin/gio", ["launch", Path.Combine(DataFolder, "applications", "brinewake.desktop"), link]);
            desktop.WaitForExit();
            // gio may return before the program has written anything.
            Assert.True(SpinWait.SpinUntil(() => File.Exists(heard), TimeSpan.FromSeconds(20)));
            // The count of 1 shows that the link was not split, and the link itself that no shell
            // has run its $(id) or backticks.
            Assert.Equal(["1", link], File.ReadAllLines(heard));
        }
    }

    /// <summary>A bare window manager leaves links to a script that reads entries in its own way.</summary>
    [Fact]
    public void A_link_reaches_the_program_without_a_desktop()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/xdg-open"), "Only a Linux desktop has such entries.");
        const string link = "brinewake:gift?giftcode=AHOY";
        Environment.SetEnvironmentVariable("PATH", DataFolder);
        // The program is echo, so the link that it is given comes back on the output read below.
        MenuEntry.Write(DataFolder, "brinewake", "Brinewake", "/bin/echo", "none.png");
        Environment.SetEnvironmentVariable("PATH", pathBefore);
        // Names the entry as the one that opens such links.
        File.WriteAllText(Path.Combine(DataFolder, "mimeapps.list"), "[Default Applications]\nx-scheme-handler/brinewake=brinewake.desktop\n");
        var start = new ProcessStartInfo("/usr/bin/xdg-open", [link]) { RedirectStandardOutput = true };
        // Both folders lead to the test's own, so the script finds this entry and this list and
        // not those of the player.
        start.Environment["XDG_DATA_HOME"] = start.Environment["XDG_CONFIG_HOME"] = DataFolder;
        start.Environment["XDG_CURRENT_DESKTOP"] = "X-Generic";
        start.Environment["DISPLAY"] = ":0"; // without one it looks for a browser
        using var opening = Process.Start(start)!;
        Assert.Equal(link, opening.StandardOutput.ReadToEnd().Trim());
    }

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", pathBefore);
        base.Dispose();
    }
}
