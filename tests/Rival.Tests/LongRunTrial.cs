using System.Globalization;
using System.Text.Json;

namespace Brinewake.Rival.Tests;

/// <summary>
/// Two players live fast: matches against the computer and against each other, and purchases. One is killed again and again, the other plays on
/// without a pause, and must cost at the end what she cost at the beginning. ROUNDS=40 before the test lets them stay for half an hour.
/// </summary>
public sealed class LongRunTrial : ProcessTrial
{
    const int Given = 100_000;
    const int Price = 100;

    /// <summary>In kilobytes.</summary>
    const long MostGrowth = 1024;

    [Fact]
    public async Task Who_plays_on_and_on_pays_what_she_buys_and_costs_no_more_memory()
    {
        var rounds = int.Parse(Environment.GetEnvironmentVariable("ROUNDS") ?? "2", CultureInfo.InvariantCulture);
        var server = await StartServer();
        var address = server.Address;
        // What somebody is given he finds with his next start.
        foreach (var name in (string[])["ida", "bo"])
        {
            using var newcomer = Start(name, address);
            newcomer.Do($"link {name}@example.org a wide sea");
            newcomer.Do($"give Gold {Given}");
        }
        using var ida = Start("ida", address);
        var bo = Start("bo", address);
        try
        {
            List<long> kilobytes = [];
            List<int> objects = [];
            for (var round = 0; round < rounds; round++)
            {
                ida.StartMatch();
                bo.StartMatch();
                ida.Say("finish");
                bo.Say("finish");
                await Task.Delay(round * 397 % 3000, TestContext.Current.CancellationToken);
                bo.Dispose();
                bo = Start("bo", address);
                if (Tell(bo).GetProperty("isInMatch").GetBoolean())
                    bo.Insist("tap SINGLE PLAYER"); // which goes on where he has fallen
                Assert.Equal("ok", ida.Listen());
                foreach (var rival in (RivalProcess[])[ida, bo])
                {
                    rival.Do("finish");
                    var before = Gold(rival);
                    rival.Do("buy");
                    Assert.Equal(before - Price, Gold(rival));
                }
                foreach (var order in (string[])["speed 6", "search quick", "wait FleetSetupPanel", "finish", "speed 1000"])
                {
                    ida.Say(order);
                    bo.Say(order);
                    Assert.Equal(("ok", "ok"), (ida.Listen(), bo.Listen()));
                }
                var memory = JsonElement.Parse(ida.Ask("memory"));
                kilobytes.Add(memory.GetProperty("kilobytes").GetInt64());
                objects.Add(memory.GetProperty("objects").GetInt32());
            }
            // Before that the history of matches fills, and the menu gets what a player sees only once he has played for a while.
            var settled = (rounds - 1) * 3 / 4;
            Assert.True(kilobytes[^1] - kilobytes[settled] < MostGrowth, string.Join(' ', kilobytes));
            Assert.True(objects[^1] == objects[settled], string.Join(' ', objects));

            await server.DisposeAsync();
            server = await StartServer(address);
            foreach (var (name, rival) in new[] { ("ida", ida), ("bo", bo) })
            {
                Assert.True(SpinWait.SpinUntil(() => rival.Ask("sync") == "ok", TimeSpan.FromSeconds(30)), $"{name} does not find the new server.");
                using var away = Start($"{name} elsewhere", address);
                away.Do($"login {name}@example.org a wide sea");
                away.Do("sync");
                Assert.Equal(rival.Ask("career"), away.Ask("career"));
            }
        }
        finally
        {
            bo.Dispose();
            await server.DisposeAsync();
        }
    }

    static JsonElement Tell(RivalProcess rival) => JsonElement.Parse(rival.Ask("career"));
    static long Gold(RivalProcess rival) => Tell(rival).GetProperty("balances").GetProperty("gold").GetInt64();
}
