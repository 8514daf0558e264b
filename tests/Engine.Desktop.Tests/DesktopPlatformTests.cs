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
        var program = Path.Combine(DataFolder, "zenity");
        File.WriteAllText(program, $"#!/bin/sh\n{dialog}\n");
        File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Environment.SetEnvironmentVariable("PATH", DataFolder);
        string? picked = "nothing yet";
        platform.PickFile("Portrait", ["png", "jpg"], path => picked = path);
        Assert.Equal("nothing yet", picked);
        StepWhileWorking(() => picked != "nothing yet");
        Assert.Equal(expected, picked);
    }

    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("javascript:alert(1)")]
    [InlineData("xterm")]
    [InlineData("")]
    public void Only_web_and_mail_addresses_are_opened(string address)
    {
        Assert.False(platform.OpenAddress(address));
        Assert.StartsWith("Not opened", Assert.Single(Said), StringComparison.Ordinal);
    }

    public override void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", pathBefore);
        base.Dispose();
    }
}
