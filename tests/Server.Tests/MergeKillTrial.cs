/*
 * Kills the only server again and again while eight players each merge two accounts, and checks
 * that no coin is lost or doubled. In each round Arrive makes two accounts with five coins in the
 * second, Merge lets the first earn five more while it takes over the second, and the server is
 * killed and replaced meanwhile. Both tests run the same MergeWhileServersDie, one of them with a
 * PostgreSQL database.
 */
namespace Brinewake.Server.Tests;

/// <summary>The server dies while accounts take others over and go on earning. Whatever was earned in any of them is there once.</summary>
public sealed class MergeKillTrial
{
    const int Players = 8;
    const int Coins = 5;
    static readonly int kills = Kills.Or(4);

    [Fact]
    public Task Money_moves_once() => MergeWhileServersDie();

    [Fact]
    public async Task The_same_holds_on_PostgreSQL()
    {
        await using var database = await PostgreSql.Create();
        await MergeWhileServersDie("--Database", database.ConnectionString);
    }

    static async Task MergeWhileServersDie(params string[] arguments)
    {
        // The rounds follow each other quickly, and a call refused by a limit would fail an
        // assertion that is about money.
        const string many = "100000";
        await using var servers = await ServerGroup.Start(1, ["--SignInsEachMinute", many, "--CallsEachSecond", many, .. arguments]);
        for (var round = 0; round < kills; round++)
        {
            // The round is part of the name, so "0 3" and "1 3" are two platform identities and no
            // round meets one that is already merged.
            var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(player => Arrive(servers.Addresses[0], $"{round} {player}")));
            // ToList starts the merges now. Left lazy, they would begin only in WhenAll, after the
            // kill.
            var merging = players.Select(static player => Merge(player.Home, player.Platform)).ToList();
            // A wait of 0 to 299 ms lets the kill fall on a different point of the merge each
            // time.
            await Task.Delay(Random.Shared.Next(300));
            await servers.Add(await servers.KillOldest());
            await Task.WhenAll(merging);
            foreach (var (home, away, platform) in players)
            {
                // An empty Give changes nothing and tells the balance. It must be 10: a lost coin
                // would make it 9, one counted twice 11.
                Assert.Equal(2 * Coins, (await home.Call(new Give())).Read<Give.Answer>().Currencies["Gold"]);
                // The session of the account that was taken over can earn no more. Only a new
                // sign-in with the platform leads it on, and then to the account of home.
                Assert.False((await away.Call(new Give { Currencies = new() { ["Gold"] = 1 } })).IsGood);
                var account = home.Line.ProfileId;
                Assert.True((await away.SignIn(new SignIn(platform.Kind, platform.Id) { Token = platform.Token })).IsGood);
                Assert.Equal(account, away.Line.ProfileId);
                await home.DisposeAsync();
                await away.DisposeAsync();
            }
        }
    }

    /// <summary>He has played as two, one of whom a platform knows.</summary>
    static async Task<(TestLine Home, TestLine Away, IdentityClaim Platform)> Arrive(string server, string name)
    {
        var lines = new[] { new TestLine(server), new TestLine(server) };
        foreach (var line in lines)
        {
            line.Line.Patience = [.. Enumerable.Repeat(TimeSpan.FromSeconds(2), 50)];
            Assert.True((await line.SignIn(AnonymousId.New())).IsGood);
        }
        var platform = new AttachIdentity(IdentityKind.Google, name) { Token = "proof of " + name };
        Assert.True((await lines[1].Call(platform)).IsGood);
        await Earn(lines[1]);
        return (lines[0], lines[1], platform);
    }

    /// <summary>He earns more in the one while it takes over the other.</summary>
    static async Task Merge(TestLine home, IdentityClaim platform)
    {
        // Not awaited yet, so that the coins and the merge are under way together.
        var earning = Earn(home);
        var answer = await home.Call(new MergeIdentity(platform.Kind, platform.Id) { Token = platform.Token });
        Assert.True(answer.IsGood, answer.Text);
        await earning;
    }

    static async Task Earn(TestLine line)
    {
        for (var coin = 0; coin < Coins; coin++)
        {
            var answer = await line.Call(new Give { Currencies = new() { ["Gold"] = 1 } });
            Assert.True(answer.IsGood, answer.Text);
        }
    }
}
