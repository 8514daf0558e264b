using System.Diagnostics;

namespace Brinewake.Tests;

/// <summary>Starts the program itself.</summary>
public sealed class ProgramTests : IDisposable
{
    readonly DirectoryInfo home = Directory.CreateTempSubdirectory("brinewake-program-");

    [Fact]
    public void Without_a_display_it_says_so_and_ends()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems always have a display.");
        var (code, said) = Run([], display: "");
        Assert.Equal(3, code);
        Assert.Contains("no display", said, StringComparison.Ordinal);
    }

    [Fact]
    public void Unknown_arguments_are_answered_with_the_known_ones()
    {
        var (code, said) = Run(["--fullscreen"], display: null);
        Assert.Equal(2, code);
        Assert.Contains("--picture", said, StringComparison.Ordinal);
    }

    [Fact]
    public void It_shows_a_picture_and_keeps_its_data_where_the_system_wants_them()
    {
        Assert.SkipUnless(Engine.Desktop.Display.FindObstacle() is null, "There is no display to draw on.");
        var path = Path.Combine(home.FullName, "first.png");
        var (code, _) = Run(["--picture", path], display: null);
        Assert.Equal(0, code);
        var picture = Bitmap.FromPng(File.ReadAllBytes(path));
        Assert.True(picture.Width >= 640);
        Assert.True(CountColors(picture) > 200, "The picture is almost empty.");
        Assert.NotEmpty(home.GetDirectories("Brinewake", SearchOption.AllDirectories));
    }

    public void Dispose() => home.Delete(recursive: true);

    (int Code, string Said) Run(string[] arguments, string? display)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Brinewake.dll"), .. arguments])
        {
            RedirectStandardError = true, RedirectStandardOutput = true,
        };
        start.Environment["XDG_DATA_HOME"] = home.FullName;
        if (display is not null)
            start.Environment["DISPLAY"] = display;
        using var program = Process.Start(start)!;
        var output = program.StandardOutput.ReadToEndAsync();
        var said = program.StandardError.ReadToEnd();
        Assert.True(program.WaitForExit(TimeSpan.FromSeconds(60)), "The program does not end.");
        output.Wait(TestContext.Current.CancellationToken);
        return (program.ExitCode, said);
    }

    static int CountColors(Bitmap picture)
    {
        var colors = new HashSet<int>();
        for (var i = 0; i < picture.Pixels.Length; i += 4 * 17)
            colors.Add((picture.Pixels[i] << 16) | (picture.Pixels[i + 1] << 8) | picture.Pixels[i + 2]);
        return colors.Count;
    }
}
