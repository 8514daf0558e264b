/*
 * Checks how DesktopPlatform talks to the programs of the desktop: the file dialog, notices and
 * the opening of addresses. Install puts a small script under the name of the real program into
 * DataFolder and makes that folder the whole PATH, so the platform finds the script instead.
 * Answers arrive in later frames, so the tests step until the callback or the script's output is
 * there. PATH belongs to the whole process and must be put back by Dispose.
 */
namespace Brinewake.Engine.Desktop.Tests;

public sealed class DesktopPlatformTests : SceneTest
{
    readonly string pathBefore = Environment.GetEnvironmentVariable("PATH")!;
    readonly DesktopPlatform platform = new();

    [Theory]
    [InlineData("echo '/home/ida/my ship .png'", "/home/ida/my ship .png")]
    [InlineData("exit 1", null)]
    public void A_picked_file_is_told_in_a_later_frame_and_declining_tells_none(string dialog, string? expected)
    {
        if (!OperatingSystem.IsLinux())
        {
            Assert.Skip("The dialog is a program of the Linux desktop.");
            return;
        }
        Install("zenity", dialog);
        // Cannot start as null, because null is the answer when the player declines.
        string? picked = "nothing yet";
        platform.PickFile("Portrait", ["png", "jpg"], path => picked = path);
        // The callback may not run inside PickFile, even if the dialog is quick.
        Assert.Equal("nothing yet", picked);
        StepWhileWorking(() => picked != "nothing yet");
        Assert.Equal(expected, picked);
    }

    /// <summary>Words may come from other players. One that has no clicks yet still shows them.</summary>
    [Theory]
    [InlineData("printf '%s\n' \"$@\" > \"$HERE/said\"; echo default", true)]
    [InlineData("case $1 in --action) exit 1;; esac; printf '%s\n' \"$@\" > \"$HERE/said\"", false)]
    public void A_notice_says_what_it_shall_and_calls_back_when_it_was_clicked(string program, bool isClicked)
    {
        if (!OperatingSystem.IsLinux())
        {
            Assert.Skip("Other systems show notices by a script.");
            return;
        }
        Install("notify-send", program.Replace("$HERE", DataFolder, StringComparison.Ordinal));
        var (said, clicks) = (Path.Combine(DataFolder, "said"), 0);
        platform.Notify("-t $(id)", @"<b>Ida</b> & \n `id` calls", "Play", () => clicks++);
        StepWhileWorking(() => isClicked ? clicks > 0 : File.Exists(said) && new FileInfo(said).Length > 0); // the shell makes the file first
        // One argument a line, as the script prints them. The -- keeps a title such as "-t $(id)"
        // from being read as an option. In the body < > and & are escaped and the backslash is
        // doubled, while the title stays as it is.
        string[] words = ["--app-name", "Brinewake", "--", "-t $(id)", @"&lt;b&gt;Ida&lt;/b&gt; &amp; \\n `id` calls"];
        // The second script fails when it is given --action, so what it has written comes from
        // another try without it.
        Assert.Equal(isClicked ? ["--action", "default=Play", .. words] : words, File.ReadAllLines(said));
        Assert.Equal(isClicked ? 1 : 0, clicks);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("xterm")]
    [InlineData("")]
    public void Only_web_and_mail_addresses_are_opened(string address)
    {
        Assert.False(platform.OpenAddress(address));
        // A refusal is also reported, exactly once.
        Assert.StartsWith("Not opened", Assert.Single(Said), StringComparison.Ordinal);
    }

    [System.Runtime.Versioning.SupportedOSPlatform("linux")]
    void Install(string name, string script)
    {
        var program = Path.Combine(DataFolder, name);
        File.WriteAllText(program, $"#!/bin/sh\n{script}\n");
        File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        // Nothing else can be found by name now, so the scripts may use only what the shell has
        // built in, such as echo and printf.
        Environment.SetEnvironmentVariable("PATH", DataFolder);
    }

    public override void Dispose()
    {
        platform.Dispose();
        Environment.SetEnvironmentVariable("PATH", pathBefore);
        base.Dispose();
    }
}
