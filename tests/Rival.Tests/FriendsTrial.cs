using System.Diagnostics;
using System.Text.Json;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Two people, one of them at two machines, become friends, block each other and make up again, while their server is killed over their words.
/// </summary>
public sealed class FriendsTrial : ProcessTrial
{
    const string Account = "ida@example.org a wide sea";

    [Fact]
    public async Task Whoever_is_a_friend_or_blocked_is_so_on_each_machine_and_after_each_death_of_the_server()
    {
        var server = await StartServer();
        var address = server.Address;
        var home = Start("home", address);
        using var bo = Start("bo", address);
        home.Do("name Skipper");
        bo.Do("name Bosun");
        home.Do($"link {Account}");
        var (ida, other) = (Id(home), Id(bo));
        home.Do($"befriend {other}");
        await Kill(() => bo.Say($"befriend {ida}"));
        Assert.Equal("ok", bo.Listen());

        using var away = Start("away", address);
        away.Do($"login {Account}");
        foreach (var (machine, friend) in new[] { (home, other), (away, other), (bo, ida) })
            await Until(machine, friend, "Online");

        await Kill(() => away.Say($"block {other}"));
        Assert.Equal("ok", away.Listen());
        await Until(bo, ida, "Offline");
        bo.Do($"unfriend {ida}");
        Assert.Equal("[]", bo.Ask("find skip"));
        home.Dispose();
        home = Start("home", address); // which takes up at its start what the other machine has changed
        Assert.StartsWith("no ", home.Ask($"block {other}"), StringComparison.Ordinal);

        await Kill(() => home.Say($"unblock {other}"));
        Assert.Equal("ok", home.Listen());
        Assert.Equal($"[\"{ida}\"]", bo.Ask("find SKIP"));
        bo.Do($"befriend {ida}");
        await Until(bo, ida, "Online");
        away.Do($"unfriend {other}");
        Assert.Equal("{}", home.Ask("friends"));
        home.Dispose();
        await server.DisposeAsync();

        async Task Kill(Action word)
        {
            word();
            await server.DisposeAsync();
            server = await StartServer(address);
        }
    }

    static string Id(RivalProcess rival) => JsonSerializer.Deserialize<string>(rival.Ask("id"))!;

    /// <summary>A line that has lost its server opens again after a moment.</summary>
    static async Task Until(RivalProcess rival, string friend, string status)
    {
        var (seen, waited) = ("", Stopwatch.StartNew());
        for (; !seen.Contains($"\"{friend}\":\"{status}\"") && waited.Elapsed < TimeSpan.FromSeconds(60); await Task.Delay(100))
            seen = rival.Ask("friends");
        Assert.Contains($"\"{friend}\":\"{status}\"", seen, StringComparison.Ordinal);
    }
}
