using Brinewake.Server.Tests;

namespace Brinewake.Rival.Tests;

/// <summary>
/// One player takes turns at two machines. After each match now the game is killed, now the server, a little later each time: while the data go
/// up, while they come at the next start, or when all is done.
/// </summary>
public sealed class KeptDataKillTrial : ProcessTrial
{
    const string Ida = "ida@example.org a wide sea";

    [Fact]
    public async Task Every_match_counts_once_on_both_machines()
    {
        var kills = Kills.Or(4);
        var server = await StartServer();
        string[] arguments = ["--server", server.Address];
        using (var home = new RivalProcess(Folder("0"), arguments))
            home.Do($"link {Ida}");
        using (var away = new RivalProcess(Folder("1"), arguments))
            away.Do($"login {Ida}");

        var won = 0L;
        for (var kill = 0; kill < kills; kill++)
        {
            using var rival = new RivalProcess(Folder($"{kill % 2}"), arguments);
            CloseWindows(rival);
            var before = Experience(rival);
            rival.StartMatch();
            rival.Do("play");
            rival.Do("wait GameResultsPanel");
            won += Experience(rival) - before;
            await Task.Delay(kill * 97 % 200, TestContext.Current.CancellationToken);
            if (kill % 3 == 2)
            {
                var address = server.Address;
                await server.DisposeAsync();
                server = await StartServer(address);
            }
        }

        Assert.True(won > 0);
        List<long> seen = [];
        foreach (var machine in (string[])["0", "1", "0"])
        {
            using var rival = new RivalProcess(Folder(machine), arguments);
            CloseWindows(rival);
            rival.Do("sync");
            seen.Add(Experience(rival));
        }
        Assert.Equal([won, won], seen[1..]); // the first look only sent what that machine still had
        await server.DisposeAsync();
    }

    /// <summary>They tell of rewards for the last match.</summary>
    static void CloseWindows(RivalProcess rival)
    {
        while (rival.Tell().TryGetProperty("window", out _))
            rival.Ask("tap Close");
    }

    static long Experience(RivalProcess rival) => rival.Tell().GetProperty("experience").GetInt64();
}
