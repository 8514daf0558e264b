/*
 * Plays match after match in one folder, disturbing them by a fixed pattern that depends only on
 * the match number, so a failure at a given match can be sought again with the same count. After
 * each match the count must have grown by exactly one, whether the game left normally or was
 * killed and started again. At the end a second game in an empty folder logs in to the same
 * account and must report the same career.
 */
using System.Globalization;
using System.Net.Http.Json;
using System.Text.Json;
using Brinewake.Server.Scripts;

namespace Brinewake.Rival.Tests;

/// <summary>
/// A career over all levels, rules and fleets, while the game and its server are killed again and again and answers get lost. MATCHES=300
/// before the test plays a long one, SEED=3 another one; 81 have had all there is.
/// </summary>
public sealed class CareerTrial : ProcessTrial
{
    const int MostWindows = RivalProcess.MostWindows;
    static readonly string[] levels = ["Easy", "Medium", "Hard"];
    static readonly string[] rules = ["Streak", "OneShot", "Chain", "Salvo", "TwoShot", "ThreeShot", "FourShot", "FiveShot", "SixShot"];
    static readonly string[] fleets = ["Standard", "Classic", "Russian"];
    static readonly string[] lost =
        [FinishSingleplayer.Name, UpdatePublicPlayerData.Name, AwardMilestones.Name, WriteEntity.Name, GetAllPlayerData.Name, ReportFinds.Name];

    [Fact]
    public async Task Every_match_counts_once_and_the_server_knows_all_that_the_device_knows()
    {
        var matches = int.Parse(Environment.GetEnvironmentVariable("MATCHES") ?? "6", CultureInfo.InvariantCulture);
        var server = await StartServer();
        var address = server.Address;
        var rival = Start("home", address);
        try
        {
            rival.Do("link ida@example.org a wide sea");
            for (var match = 0; match < matches; match++)
            {
                Begin(rival, match);
                // The match has already begun, so the server goes down and returns at its old
                // address while the game is running.
                if (match % 4 == 1)
                {
                    await server.DisposeAsync();
                    server = await StartServer(address);
                }
                // Matches 2, 6, 10 and so on lose one answer each, taking the next name every
                // time: match 2 gives index 0, match 22 index 5, match 26 index 0 again. None of
                // them is a multiple of 8, so the game survives and has to cope itself.
                if (match % 4 == 2)
                    await LoseAnswer(address, lost[match / 4 % lost.Length]);
                if (match % 2 == 0)
                {
                    rival.Do("play");
                    rival.Do("wait GameResultsPanel");
                }
                else
                {
                    // Each falls a little later: while shots fall, while the match is booked, while it goes up.
                    rival.Say("play");
                    // Match 1 waits 61 ms and match 3 waits 183 ms; the remainder keeps the delay
                    // under 900 ms, so match 15 waits only 15 ms.
                    await Task.Delay(match * 61 % 900, TestContext.Current.CancellationToken);
                }
                // Odd matches are killed during play, and every eighth one (0, 8, 16) with its
                // results already on show. The other even ones leave by the usual way.
                if (match % 2 == 0 && match % 8 != 0)
                    rival.Insist("leave");
                else
                {
                    rival.Dispose();
                    rival = Start("home", address);
                    // A match still open is played to its end. Otherwise nothing is played again,
                    // and the count below shows whether it was booked.
                    if (HasMatch(rival))
                    {
                        Tap(rival, "SINGLE PLAYER");
                        rival.Do("play");
                        rival.Do("wait GameResultsPanel");
                        rival.Insist("leave");
                    }
                }
                rival.Do("wait MainNavigationSnapPanel");
                var told = Tell(rival);
                // Numbers start at 0, so after match 0 the count is 1. A lost match would make it
                // smaller, one booked twice larger.
                Assert.Equal(match + 1, told.GetProperty("matches").GetInt32());
                Assert.Equal(told.GetProperty("experience").GetInt64(), told.GetProperty("score").GetInt64());
            }
            rival.Do("sync");
            var here = Tell(rival);
            using var away = Start("away", address);
            away.Do("login ida@example.org a wide sea");
            away.Do("sync");
            // The texts are compared whole, so each value told must agree, and the next check on
            // unsent holds for both games.
            Assert.Equal(here.GetRawText(), Tell(away).GetRawText());
            Assert.Equal(0, here.GetProperty("unsent").GetInt32());
        }
        finally
        {
            rival.Dispose();
            await server.DisposeAsync();
        }
    }

    /// <summary>Each match has another opponent, other rules or another fleet than the last.</summary>
    static void Begin(RivalProcess rival, int match)
    {
        // The rule changes every match, the fleet also shifts every 9 and the level every 27,
        // which makes 9 x 3 x 3 = 81 different matches. Match 10, for example, is OneShot on Easy
        // with the Russian fleet.
        var rule = match % rules.Length;
        var level = levels[(rule / 3 + match / 27) % 3];
        var fleet = fleets[(rule + match / 9) % 3];
        const string Play = "tap SINGLE PLAYER";
        rival.Ask(Play);
        // Another window may lie over the levels, so each refusal closes one and opens the choice
        // again. The limit turns an endless loop into a failure that shows the last answer and the
        // state.
        for (var tries = 1; rival.Ask($"tap Levels/{level}") is var answer and not "ok"; tries++)
        {
            Assert.True(tries < MostWindows, $"{answer} {rival.Ask("state")}");
            rival.Ask("tap Buttons/Close");
            rival.Ask(Play);
        }
        string[] choices = [rules[rule], $"Fleets/{fleet}", "Continue", "RANDOM", "START BATTLE"];
        foreach (var choice in choices)
            Tap(rival, choice);
        rival.Do("wait Player1Turn");
    }

    /// <summary>The server does what it is asked next by this name, and nobody hears of it.</summary>
    static async Task LoseAnswer(string address, string call)
    {
        using var http = new HttpClient();
        await http.PostAsJsonAsync(address + "/trial/answer", new TrialRule(call) { IsLost = true }, TestContext.Current.CancellationToken);
    }

    static bool HasMatch(RivalProcess rival) => Tell(rival).GetProperty("isInMatch").GetBoolean();
    static JsonElement Tell(RivalProcess rival) => JsonElement.Parse(rival.Ask("career"));

    static void Tap(RivalProcess rival, string button) => rival.Insist($"tap {button}");
}
