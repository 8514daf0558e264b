/*
 * Plays one match, links the account and notes its name and experience, then interrupts four
 * logins from fresh folders. Each round starts the game again in the same folder to see which
 * account it holds, and a second, undisturbed login must then reach the linked one.
 */
namespace Brinewake.Rival.Tests;

/// <summary>A player changes to his account on another machine while now the game there, now the server is killed.</summary>
public sealed class AccountKillTrial : ProcessTrial
{
    const string Ida = "ida@example.org a wide sea";

    [Fact]
    public async Task He_is_in_the_old_account_or_in_the_new_one_and_finds_its_own_data()
    {
        var server = await StartServer();
        var address = server.Address;
        string[] arguments = ["--server", address];
        var (home, experience) = ("", 0L);
        using (var rival = new RivalProcess(Folder("home"), arguments))
        {
            rival.StartMatch();
            rival.Do("play");
            rival.Do("wait GameResultsPanel");
            rival.Do($"link {Ida}");
            (home, experience) = Look(rival);
        }
        // With no experience, the old and the new account would look alike below.
        Assert.True(experience > 0);

        for (var kills = 0; kills < 4; kills++)
        {
            var away = Folder($"away {kills}");
            using (var rival = new RivalProcess(away, arguments))
            {
                rival.Say($"login {Ida}");
                // The login is cut off after 0, 50, 100 and 150 ms; in the second and fourth round
                // the server goes down before the game does.
                await Task.Delay(50 * kills, TestContext.Current.CancellationToken);
                if (kills % 2 == 1)
                {
                    await server.DisposeAsync();
                    // The address must stay the same, as the arguments of every game hold it.
                    server = await StartServer(address);
                }
            }
            using (var rival = new RivalProcess(away, arguments))
            {
                var (account, points) = Look(rival);
                Assert.Equal(account == home ? experience : 0, points);
                rival.Do($"login {Ida}");
                Assert.Equal((home, experience), Look(rival));
            }
        }
        await server.DisposeAsync();
    }

    static (string Account, long Experience) Look(RivalProcess rival)
    {
        var seen = rival.Tell();
        return (seen.GetProperty("profile").GetString()!, seen.GetProperty("experience").GetInt64());
    }
}
