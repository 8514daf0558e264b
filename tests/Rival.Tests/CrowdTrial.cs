using System.Diagnostics;

namespace Brinewake.Rival.Tests;

/// <summary>The people who fill a lobby for whoever wants to look at one.</summary>
public sealed class CrowdTrial : ProcessTrial
{
    const int People = 4;

    [Fact]
    public async Task A_crowd_comes_and_half_of_it_are_friends()
    {
        await using var server = await StartServer();
        using var skipper = Start("skipper", server.Address);
        skipper.Do("name Skipper");
        using var crowd = Process.Start(new ProcessStartInfo("dotnet",
        [
            Path.Combine(AppContext.BaseDirectory, "Brinewake.Rival.dll"), "--crowd", $"{People}", "--near", "Skipper", "--server", server.Address,
            "--data", Folder("crowd"),
        ])
        { RedirectStandardInput = true })!;
        try
        {
            var friends = "";
            for (var waited = Stopwatch.StartNew(); friends.Split("Online").Length <= People / 2 && waited.Elapsed < TimeSpan.FromMinutes(2);)
                friends = skipper.Ask("friends");
            Assert.Equal(People / 2, friends.Split("Online").Length - 1);
            Assert.Contains('"', skipper.Ask("find brida"));
        }
        finally
        {
            crowd.StandardInput.Close();
            await crowd.WaitForExitAsync(TestContext.Current.CancellationToken);
            await Task.Delay(TimeSpan.FromSeconds(2), TestContext.Current.CancellationToken); // they end after it, and use their folders until then
        }
    }
}
