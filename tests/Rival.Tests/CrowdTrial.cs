using System.Diagnostics;
using System.Text.Json;

namespace Brinewake.Rival.Tests;

/// <summary>The people who fill a lobby for whoever wants to look at one.</summary>
public sealed class CrowdTrial : ProcessTrial
{
    const int People = 4;

    [Fact]
    public async Task A_crowd_comes_of_which_half_are_friends_and_all_take_part_in_a_tournament()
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
            skipper.Do("speed 1"); // or he does not wait for them
            var guests = JsonElement.Parse(friends).EnumerateObject().Select(static friend => friend.Name).Append(Find(skipper, "brida"));
            skipper.Do($"gather {string.Join(' ', guests)}");
        }
        finally
        {
            crowd.StandardInput.Close();
            await crowd.WaitForExitAsync(TestContext.Current.CancellationToken);
            await Task.Delay(TimeSpan.FromSeconds(2), TestContext.Current.CancellationToken); // they end after it, and use their folders until then
        }
    }

    /// <summary>Somebody who is no friend. He may still be on his way.</summary>
    static string Find(RivalProcess skipper, string name)
    {
        for (var waited = Stopwatch.StartNew(); waited.Elapsed < TimeSpan.FromMinutes(2); Thread.Sleep(100))
        {
            if (skipper.Ask($"find {name}").Split('"') is [_, var id, ..])
                return id;
        }
        throw new TimeoutException($"{name} does not come.");
    }
}
