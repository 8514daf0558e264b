using System.Diagnostics;

namespace Brinewake.Server.Tests;

public sealed class FirstStartTests
{
    [Theory]
    [InlineData(null, "--database", "Host=here", "--Trials=true", "--urls", "http://127.0.0.1:0", "--Logging:LogLevel:Default", "Error", "--ForwardedHeaders_Enabled", "true")]
    [InlineData("Databse", "--Trials", "true", "--Databse", "Host=here")]
    [InlineData("Folder", "--Folder=/srv")]
    public void A_mistyped_setting_is_named(string? mistake, params string[] args)
    {
        if (mistake is null)
            Assert.Null(ServerSettings.FindMistake(args));
        else
            Assert.StartsWith($"The server has no setting \"{mistake}\", only Data, ", ServerSettings.FindMistake(args), StringComparison.Ordinal);
    }

    /// <summary>A new user lacks the folders in which programs keep their data. The next start must find what this one has kept.</summary>
    [Fact]
    public async Task The_first_program_of_a_new_user_keeps_its_data_in_his_home()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Elsewhere the system makes these folders.");
        var home = Directory.CreateTempSubdirectory("brinewake-home-");
        var program = Path.Combine(AppContext.BaseDirectory, "Brinewake.Server.dll");
        var start = new ProcessStartInfo("dotnet", [program, "--urls", "http://127.0.0.1:0"])
        {
            RedirectStandardOutput = true, WorkingDirectory = home.CreateSubdirectory("elsewhere").FullName,
        };
        start.Environment["HOME"] = home.FullName;
        start.Environment.Remove("XDG_DATA_HOME");
        using var server = Process.Start(start)!;
        try
        {
            Assert.NotNull(await server.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken));
            Assert.True(File.Exists(Path.Combine(home.FullName, ".local/share/Brinewake/Server/brinewake.db")));
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync(CancellationToken.None);
            home.Delete(recursive: true);
        }
    }
}
