/*
 * Checks that each coin a client was told of is booked exactly once, though server processes are
 * killed meanwhile. BookWhileServersDie starts the servers and a hundred clients, each running
 * Book in a task of its own. The tasks share the counter answered, which paces the kills. At the
 * end each client's own count is compared with its purse.
 */
namespace Brinewake.Server.Tests;

/// <summary>The server dies while clients book, and begins again on the same database.</summary>
public sealed class KillTrial
{
    const int Clients = 100;
    static readonly int most = Kills.Or(3);
    int answered;

    [Fact]
    public Task Nothing_answered_is_lost_and_nothing_counts_twice() => BookWhileServersDie(1);

    /// <summary>With two processes on one database, the other one goes on.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task The_same_holds_on_PostgreSQL(int processes)
    {
        await using var database = await PostgreSql.Create();
        await BookWhileServersDie(processes, "--Database", database.ConnectionString);
    }

    async Task BookWhileServersDie(int processes, params string[] arguments)
    {
        // The limits on sign-ins and calls are raised so that a hundred busy clients are not
        // refused for their pace.
        await using var servers = await ServerGroup.Start(
            processes, ["--SignInsEachMinute", "100000", "--CallsEachSecond", "100000", .. arguments]);
        var lines = Enumerable.Range(0, Clients).Select(number => new TestLine(servers.Addresses[number % processes])).ToList();
        var signedIn = await Task.WhenAll(lines.Select(static line => line.SignIn(AnonymousId.New())));
        Assert.All(signedIn, static answer => Assert.True(answer.IsGood));

        using var ending = new CancellationTokenSource();
        var booking = lines.Select(line => Task.Run(() => Book(line, ending.Token), ending.Token)).ToList();
        for (var kills = 1; kills <= most; kills++)
        {
            // Each kill waits for 300 more answers in all: the first comes after 300, the second
            // after 600. So bookings have gone on between one kill and the next.
            while (Volatile.Read(ref answered) < kills * Clients * 3)
                await Task.Delay(20, TestContext.Current.CancellationToken);
            await servers.Add(await servers.KillOldest());
        }
        await ending.CancelAsync();
        var booked = await Task.WhenAll(booking);

        // A Give without currencies adds nothing and only returns the purse.
        var purses = await Task.WhenAll(lines.Select(static line => line.Call(new Give())));
        Assert.Equal(booked, purses.Select(static answer => answer.Read<Give.Answer>().Currencies["Gold"]));
        foreach (var line in lines)
            await line.DisposeAsync();
    }

    /// <summary>One coin after the other, each until it is answered.</summary>
    async Task<long> Book(TestLine line, CancellationToken ending)
    {
        line.Line.Patience = [.. Enumerable.Repeat(TimeSpan.FromSeconds(10), 10)];
        var coin = new Record { ["currencies"] = new Record { ["Gold"] = 1 } };
        var count = 0L;
        // The token is looked at only between coins, so one under way is still answered and
        // counted.
        while (!ending.IsCancellationRequested)
        {
            var answer = await line.Call("trial/Give", coin);
            Assert.True(answer.IsGood, answer.Text);
            count++;
            Interlocked.Increment(ref answered);
            // After the third answer the purse must hold 3: 2 would mean a lost coin, 4 one booked
            // twice.
            Assert.Equal(count, answer.Read<Give.Answer>().Currencies["Gold"]);
        }
        return count;
    }
}
