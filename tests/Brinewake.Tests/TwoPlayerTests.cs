/*
 * Lets two games, Ida's and Bo's, play against one server and checks what passes between them:
 * words in a room, news for all players, the pace of time and a restart. Profile, BAASManager and
 * the like are reached through statics that belong to the game at hand, so whatever touches them
 * runs within In. StepUntil moves time on until its condition holds, and the games' clocks and the
 * server's must keep showing the same moment.
 */
using System.Diagnostics;
using Brinewake.Line;
using Brinewake.Server;
using Brinewake.Server.Scripts;
using Quarvel.Corvane;
using Quarvel.Corvane.Social;

namespace Brinewake.Tests;

public sealed class TwoPlayerTests : TwoPlayerTest
{
    [Fact]
    public void Two_games_meet_in_a_room_and_hear_each_other_for_longer_than_a_line_may_be_silent()
    {
        Dictionary<SeparateRun, RoomSeat> seats = [];
        Dictionary<SeparateRun, List<object?>> heard = [];
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            var seat = seats[game] = new RoomSeat(LineOf(game));
            var words = heard[game] = [];
            // Each hears in his own game: the name that it shows is his.
            seat.EventReceived += (_, word) => words.Add($"{Profile.DisplayName} heard {word}");
            In(game, () =>
            {
                Profile.SetDisplayName(game == Ida ? "Ida" : "Bosse");
                // Both seek the same lobby and both may create it, so the order of arrival does
                // not matter: one makes the room and the other finds it.
                seat.Enter(new SeekRoom("lobby", "1", "") { OrCreate = new RoomOptions() }, static answer => Assert.True(answer.IsGood, answer.Text));
            });
        }
        StepUntil(() => seats.Values.All(static seat => seat.View?.Other is not null), 10, "the two have met");
        // Bo sends the negative of Ida's word, so an echo or a mixed-up sender would show in the
        // lists.
        for (var word = 1; word <= 3; word++)
        {
            In(Ida, () => seats[Ida].Send(1, word));
            In(Bo, () => seats[Bo].Send(1, -word));
            // Each round is as long as a line may be silent, so the second and third word arrive
            // only if something other than words keeps the line alive.
            Step(Protocol.LostAfter.TotalSeconds);
        }
        Assert.Equal(["Ida heard -1", "Ida heard -2", "Ida heard -3"], heard[Ida]);
        Assert.Equal(["Bosse heard 1", "Bosse heard 2", "Bosse heard 3"], heard[Bo]);
    }

    [Fact]
    public void What_the_server_tells_all_players_arrives()
    {
        File.WriteAllText(Path.Combine(DataFolder, "properties.json"), "{\"bpBoostAds\":12}");
        Get<ServerSettings>().Content = DataFolder;
        In(Ida, () =>
        {
            var isTold = false;
            BAASManager.Instance.GetGeneralParameters(() => isTold = true, static error => Assert.Fail(Json.Write(error)));
            StepUntil(() => isTold, 5, "the server has told");
            Assert.Equal(12, BlueprintBoost.BlueprintsAdsBoost);
            Assert.Contains(News.GetNews(), static item => item.Id > 0);
            var week = Tournament.TournamentInfoSinglePlayerWeekly!;
            Assert.InRange(Host.Clock.Now.LocalDateTime, week.StartTime, week.EndTime);
        });
    }

    /// <summary>The server's time goes with the games, so nobody may stand still until it answers.</summary>
    [Fact]
    public void While_an_answer_is_due_no_game_goes_faster_than_time()
    {
        // The rule holds the heartbeat's answer back for a second, which gives Ida something to
        // wait for.
        Get<TrialSwitch>().Add(new TrialRule(Heartbeat.Name) { Seconds = 1 });
        var (began, watch, isAnswered) = (Host.Clock.Time, Stopwatch.StartNew(), false);
        LineOf(Bo).Call(new Heartbeat(), answer => isAnswered = answer.IsGood);
        In(Ida, () => StepUntil(() => isAnswered, 5, "Bo has his answer"));
        // Taken before the watch is read below. A wait of 1 second passes only if at least 0.8
        // real seconds went by, since 1.25 * 0.8 = 1.
        var passed = Host.Clock.Time - began;
        // The machine's sleep is coarse; a game that does not wait is twenty times faster.
        Assert.InRange(passed, TimeSpan.FromSeconds(1), 1.25 * watch.Elapsed);
    }

    [Fact]
    public void Who_starts_again_is_the_same_player_and_keeps_the_time_of_the_others()
    {
        var before = LineOf(Bo).ProfileId;
        In(Bo, () =>
        {
            RestartProcess();
            StartProgram();
            StepUntil(() => LineOf(Bo).IsOpen, 10, "the server lets Bo in again");
        });
        Assert.Equal(before, LineOf(Bo).ProfileId);
        // Ida's differing id shows that the equality above is not just one id given to everybody.
        Assert.NotEqual(before, LineOf(Ida).ProfileId);
        Assert.Equal(Ida.Host.Clock.Now, Bo.Host.Clock.Now);
        Assert.Equal(Ida.Host.Clock.Now, Get<TimeProvider>().GetUtcNow());
    }
}
