using Brinewake.Server.Presence;
using Brinewake.Server.Storage;
using Brinewake.Server.Tournaments;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

public class TournamentTests : ServerTest
{
    const string WinsOfFour = "eliminationWinsP4";

    [Fact]
    public async Task Four_friends_play_until_one_has_won_and_all_agree_on_him()
    {
        var players = await Gather(4);
        var match = await Begin(players);
        Assert.True((await players[0].Create(players.Select(static player => player.Id))).Reason == Reason.GuestMissing); // all play already
        foreach (var player in players)
            await player.Read(match);
        while (FindGame(players[0].Bracket!) is { } room)
        {
            var (first, second) = Find(players, room);
            await first.Meet(second, room);
            await first.Shoot(second, PlacedFleet.All);
            Assert.True((await first.Finish(room, 1)).IsGood);
            Assert.True((await second.Finish(room, 0)).IsGood);
            first.Leave();
            second.Leave();
            await players[0].Read(match);
        }
        var winner = players[0].Bracket!.GetFinalMatchGameStateData()!.WinnerId;
        foreach (var player in players)
        {
            await player.Hear(match);
            var bracket = await player.Read(match);
            Assert.Equal((winner, true), (bracket!.GetFinalMatchGameStateData()!.WinnerId, player.IsComplete));
            Assert.Equal(player.Id == winner ? 1 : 0, await ReadStatistic(player, WinsOfFour));
            Assert.Equal(player.Id == winner ? 1 : 0, await ReadScore(player, LeaderboardId.EliminationWinners4Players));
            Assert.Equal(bracket.GetFinalMatchGameStateData()!.ContainsPlayer(player.Id) ? 200 : 100,
                await ReadScore(player, LeaderboardId.EliminationAlltime));
        }
        await Begin(players); // and once more
    }

    [Fact]
    public async Task Nobody_changes_a_tournament_for_others()
    {
        var players = await Gather(5);
        var (host, eve) = (players[0], players[4]);
        var four = players[..4];
        Assert.Equal(Reason.GuestMissing, (await host.Create(four.Select(static player => player.Id))).Reason); // never asked
        var match = await Begin(four);
        foreach (var guest in four)
            await guest.Read(match);
        var room = FindGame(host.Bracket!)!.Value;
        var (first, second) = Find(four, room);
        var (third, fourth) = Find(four, new TournamentRoom(match, 1, room.Game == 1 ? 2 : 1));
        var before = Json.Write((await host.Read(match))!.ToDictionary());
        Assert.Equal(Reason.NoSuchTournament, (await eve.Game.Call(new GetEliminationMatch(match))).Reason);
        Assert.Equal(Reason.NoSuchTournament, (await eve.Enter(room, isFirst: true)).Reason);
        Assert.Equal(Reason.NoSuchTournament, (await third.Enter(room, isFirst: false)).Reason);
        Assert.Equal(Reason.DamagedRequest, (await eve.Game.Call(new ConnectChannel(ChannelName.OfTournament(match), 5))).Reason);
        Assert.Equal(Reason.NoMatch, (await third.Finish(room, 1)).Reason);
        Assert.Equal(Reason.NoMatch, (await first.Finish(room, 1)).Reason); // nobody has played
        Assert.NotEqual(host.Id, fourth.Id == host.Id ? third.Id : fourth.Id);
        var guestOfHost = four.First(player => player != host);
        var target = four.Last(player => player != guestOfHost);
        Assert.False((await guestOfHost.Game.Call(new KickPlayerFromEliminationMatch(match, target.Id))).IsGood);
        Assert.False((await eve.Game.Call(new KickPlayerFromEliminationMatch(match, target.Id))).IsGood);
        Assert.Equal(Reason.DamagedRequest, (await guestOfHost.Game.Call(new AbandonEliminationMatch(match, target.Id))).Reason);
        Assert.False((await host.Game.Call(new AbandonEliminationMatch(match))).IsGood);
        await eve.Say(ChatMessageType.EliminationMatchUpdatedStateInformation, $$"""{"matchId":"evil","ownerId":"{{eve.Id}}"}""", host.Id);
        Assert.Equal(Reason.GuestMissing, (await guestOfHost.Accept(eve)).Reason);
        Assert.Equal(before, Json.Write((await host.Read(match))!.ToDictionary()));
        Assert.False(host.HasHeard("evil"));
        Assert.Equal(second.Id, host.Bracket!.GetMatchGameStateData(room.Round, room.Game)!.OpponentOf(first.Id));
    }

    [Fact]
    public async Task A_claimed_win_counts_when_the_room_or_the_time_speaks_for_it()
    {
        var (players, match) = await BeginWithFour();
        var (one, two) = (new TournamentRoom(match, 1, 1), new TournamentRoom(match, 1, 2));

        // The first shot has fallen, and both fight on, whatever one of them says.
        var (liar, honest) = Find(players, one);
        await liar.Meet(honest, one);
        await liar.Shoot(honest, (9, 0));
        Assert.True((await liar.Finish(one, 1)).IsGood);
        await Pass(31, liar, honest);
        Assert.Null((await honest.Read(match))!.GetMatchGameStateData(1, 1)!.WinnerId);
        await honest.Shoot(liar, PlacedFleet.All);
        Assert.True((await honest.Finish(one, 1)).IsGood);
        Assert.Equal(honest.Id, honest.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);

        // One goes in the middle of it; the other one need not wait.
        var (stays, goes) = Find(players, two);
        await stays.Meet(goes, two);
        await stays.Shoot(goes, (9, 0));
        goes.Leave();
        await stays.Guest.Until(static guest => guest.Seat.View?.Other is null);
        Assert.True((await stays.Finish(two, 1)).IsGood);
        var game = stays.Bracket!.GetMatchGameStateData(1, 2)!;
        Assert.Equal((stays.Id, true), (game.WinnerId, game.GameState >= MatchGameState.ResultPlayer1WonPlayer2Surrendered));
        Assert.True((await goes.Finish(two, 1)).IsGood); // he has won against the computer, which changes nothing
        Assert.Equal(stays.Id, goes.Bracket!.GetMatchGameStateData(1, 2)!.WinnerId);
    }

    [Fact]
    public async Task Whoever_meets_somebody_who_has_left_passes_also_when_he_left_while_he_waited()
    {
        var (players, match) = await BeginWithFour();
        var ofHost = players[0].Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(players[0].Id);
        var (third, fourth) = Find(players, new TournamentRoom(match, 1, 3 - ofHost.Game));
        Assert.True((await fourth.Game.Call(new AbandonEliminationMatch(match))).IsGood);
        Assert.True((await third.Game.Call(new AbandonEliminationMatch(match))).IsGood); // he has passed, and waits for the other game
        Assert.Null(await FindOpen(third));
        var kicked = ofHost.Data!.OpponentOf(players[0].Id);
        Assert.Equal(match, await FindOpen(players.First(player => player.Id == kicked)));
        var answer = (await players[0].Game.Call(new KickPlayerFromEliminationMatch(match, kicked))).Read<KickPlayerFromEliminationMatch.Answer>();
        players[0].Take(answer.Match);
        Assert.Equal((true, players[0].Id), (answer.MatchEnded, players[0].Bracket!.GetFinalMatchGameStateData()!.WinnerId));
        Assert.Equal(1, await ReadStatistic(players[0], WinsOfFour));
    }

    [Fact]
    public async Task Strangers_see_each_other_come_and_go_and_begin_when_they_are_enough()
    {
        var players = await Gather(5);
        var offer = (await players[0].Game.Call(new GetPublicEliminationMatches())).Read<GetPublicEliminationMatches.Answer>().PublicMatches;
        var id = (string)offer.Permanent.First(static setup => Equals(setup["maxPlayers"], 4L))["id"]!;
        Assert.Equal((1, 2), (await Join(players[0]), await Join(players[1])));
        await players[0].Hear(players[1].Id);
        Assert.False(players[1].HasHeard(players[1].Id));
        await players[0].Game.Call(new CancelEliminationMatchmaking(id));
        await players[1].Hear(nameof(ServerSystemMessageType.EliminationMatchmakingUpdateRemoveParticipant));
        await players[4].DisposeAsync();
        Assert.Equal((2, 3), (await Join(players[2]), await Join(players[3])));
        Assert.Equal(0, await Join(players[0])); // it has begun with him
        foreach (var player in players[..4])
        {
            Assert.Equal(4, (await player.Read((await FindOpen(player))!))!.Round1!.Count * 2);
            if (player != players[0])
                await player.Hear(nameof(ServerSystemMessageType.EliminationMatchmakingUpdateMatchCreated));
        }

        async Task<int> Join(Captain player)
        {
            var answer = (await player.Game.Call(new ParticipateInMatchmaking(id))).Read<ParticipateInMatchmaking.Answer>();
            return answer.Matchmaking?.Participants.Length ?? 0;
        }
    }

    /// <summary>Both accounts have won, and each of them has won again since its last visit.</summary>
    [Fact]
    public async Task Victories_come_along_when_one_account_takes_in_another()
    {
        var (home, away) = (await SignIn(), await SignIn());
        await Win(new() { Player = home.Line.ProfileId!, WonOfFour = 2 });
        await Win(new() { Player = away.Line.ProfileId!, WonOfFour = 3 });
        foreach (var line in new[] { home, away })
            Assert.True((await line.Call(new SubscribeToEliminationMatchChannels([]))).IsGood);
        await Win(new() { Player = home.Line.ProfileId!, WonOfFour = 1 });
        await Win(new() { Player = away.Line.ProfileId!, WonOfFour = 1, WonOfEight = 2, IsOver = true });
        Assert.True((await away.Call(new AttachIdentity(IdentityKind.Apple, "1") { Token = "proof of 1" })).IsGood);
        Assert.True((await home.Call(new MergeIdentity(IdentityKind.Apple, "1") { Token = "proof of 1" })).IsGood);
        var told = (await home.Call(new SubscribeToEliminationMatchChannels([]))).Read<SubscribeToEliminationMatchChannels.Answer>();
        Assert.DoesNotContain("DELETE_LOCAL_ELIMINATIONMATCHDATA", told.Attributes!.Keys);
        var captain = Captain.On(home);
        Assert.Equal((7, 2), (await ReadStatistic(captain, WinsOfFour), await ReadStatistic(captain, "eliminationWinsP8")));
        Assert.Equal((7, 2),
            (await ReadScore(captain, LeaderboardId.EliminationWinners4Players), await ReadScore(captain, LeaderboardId.EliminationWinners8Players)));

        async Task Win(Contender row)
        {
            await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken);
            database.Contenders.Add(row);
            await database.SaveChangesAsync(TestContext.Current.CancellationToken);
        }
    }

    [Fact]
    public async Task A_tournament_that_nobody_plays_ends_after_a_week_and_goes_from_the_devices()
    {
        var players = await Gather(4);
        var match = await Begin(players);
        Clock.Move(TimeSpan.FromDays(7.1));
        await players[1].Game.Until(() => !HasTournament(match), () => "It goes on.");
        Assert.Equal(Reason.NoSuchTournament, (await players[1].Game.Call(new GetEliminationMatch(match))).Reason);
        var answer = await players[1].Game.Call(new SubscribeToEliminationMatchChannels([]));
        Assert.Contains("DELETE_LOCAL_ELIMINATIONMATCHDATA", answer.Read<SubscribeToEliminationMatchChannels.Answer>().Attributes!.Keys);
        await Begin(players);
    }

    /// <summary>Both have lost their lines after the first shot, and come back when the room still knows the old match.</summary>
    [Fact]
    public async Task A_game_that_broke_off_begins_anew_in_its_room()
    {
        var (first, second, room) = await BeginFirstGame();
        await first.Shoot(second, (9, 0));
        await first.Depart();
        await second.Depart();
        Assert.True((await first.Enter(room, isFirst: true)).IsGood);
        Assert.Equal(Reason.NoSuchRoom, (await second.Guest.Enter(new JoinRoom("V 3.0", room.Name))).Reason); // his game still seeks the old match
        await first.Depart();
        await first.Meet(second, room);
        await first.Shoot(second, (9, 0));
        await second.Shoot(first, PlacedFleet.All);
        Assert.True((await second.Finish(room, 1)).IsGood);
        Assert.Equal(second.Id, second.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    [Fact]
    public async Task Two_whose_lines_fall_one_after_the_other_find_their_game_again()
    {
        var (first, second, room) = await BeginFirstGame();
        await first.Shoot(second, (9, 0));
        await Pass(3, first, second);
        first.Guest.Line.Close();
        await Pass(21, second);
        second.Guest.Line.Close();
        await Pass(60);
        foreach (var player in new[] { first, second })
        {
            Assert.True((await player.Game.Open()).IsGood);
            Assert.True((await player.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
        }
    }

    /// <summary>Whoever waited elsewhere would pass, since the other one did not come.</summary>
    [Fact]
    public async Task A_game_has_one_room_and_both_find_it()
    {
        var (players, match) = await BeginWithFour();
        var room = new TournamentRoom(match, 1, 1);
        var (first, second) = Find(players, room);
        Assert.Equal(Reason.NoSuchTournament, (await second.Enter(room, isFirst: true)).Reason);
        Assert.Equal(Reason.NoSuchTournament, (await Open("V 3.0", room.Name.Replace("_r1", "_r01", StringComparison.Ordinal))).Reason);
        Assert.True((await Open("V 2.0", room.Name)).IsGood);
        Assert.True((await second.Enter(room, isFirst: false)).IsGood);

        Task<Answer> Open(string version, string name) => first.Guest.Enter(new CreateRoom(version, name, new RoomOptions()));
    }

    /// <summary>
    /// The first player's game says nothing with which a match could begin, and the second one seeks his way out; or he loses his line while he
    /// places his ships.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_leaves_a_game_that_has_not_begun_has_not_given_it_up(bool isLost)
    {
        var (players, match) = await BeginWithFour();
        var room = new TournamentRoom(match, 1, 1);
        var (first, second) = Find(players, room);
        Assert.True((await first.Enter(room, isFirst: true)).IsGood);
        Assert.True((await second.Enter(room, isFirst: false)).IsGood);
        await first.Guest.Until(static guest => guest.Seat.View?.Other is not null);
        await second.Tell(first, RoomServiceEvent.SendPlayerData, "Bo");
        if (isLost)
        {
            await second.Tell(first, RoomServiceEvent.SendReceiptConfirmation, "begun");
            second.Guest.Line.Close();
            await Pass(12, first);
            await first.Guest.Until(static guest => guest.Seat.View?.Other is null);
        }
        else
            await second.Depart();
        Assert.Equal(Reason.NoMatch, (await first.Finish(room, 1)).Reason);
    }

    /// <summary>The changed game lets the other one's begin, and brings it to leave before the first shot. Then it says that it has won.</summary>
    [Theory]
    [InlineData("goes first")]
    [InlineData("enters twice")]
    [InlineData("fires too early")]
    [InlineData("is ready first")]
    public async Task Nobody_wins_a_game_that_has_not_begun(string way)
    {
        var (players, match) = await BeginWithFour();
        var room = new TournamentRoom(match, 1, 1);
        var (honest, changed) = Find(players, room);
        Assert.True((await honest.Enter(room, isFirst: true)).IsGood);
        Assert.True((await changed.Enter(room, isFirst: false)).IsGood);
        await honest.Guest.Until(static guest => guest.Seat.View?.Other is not null);
        await changed.Tell(honest, RoomServiceEvent.SendPlayerData, "Bo");
        if (way == "goes first")
        {
            await honest.Tell(changed, RoomServiceEvent.SendReceiptConfirmation, "begun");
            await changed.Depart();
            await honest.Guest.Until(static guest => guest.Seat.View?.Other is null);
        }
        else if (way == "enters twice") // her game would say that it knows no match
        {
            Assert.Equal(Reason.NoSuchRoom, (await changed.Guest.Enter(new JoinRoom("V 3.0", room.Name))).Reason);
            await honest.Guest.Until(static guest => guest.Seat.View?.Other is null);
        }
        else if (way == "is ready first")
        {
            await changed.Tell(honest, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            await changed.Tell(honest, RoomServiceEvent.SendLoot, "[]");
            await Pass(70, honest, changed);
            await changed.Depart();
        }
        else
        {
            await honest.Tell(changed, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            await changed.Tell(honest, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            await honest.Tell(changed, RoomServiceEvent.SendLoot, "[]");
            await changed.Shoot(honest, (9, 0));
        }
        await honest.Depart();
        Assert.Equal(Reason.NoMatch, (await changed.Finish(room, 1)).Reason);
    }

    /// <summary>Both fire at once. Only the first one hits, and both say that they have won.</summary>
    [Fact]
    public async Task The_room_knows_who_has_lost_a_salvo_match()
    {
        var (first, second, room) = await BeginFirstGame(RuleType.Salvo);
        foreach (var (round, tile) in PlacedFleet.All.Index())
        {
            await first.FireSalvo(second, tile);
            await second.FireSalvo(first, (9, round % 10), (8, round % 10)); // the last ones once more
        }
        Assert.True((await second.Finish(room, 1)).IsGood);
        Assert.Equal(first.Id, second.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
        Assert.True((await first.Finish(room, 1)).IsGood);
        Assert.Equal(first.Id, first.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>The first player has lost her line, and the other one's game says that it has won.</summary>
    [Theory]
    [InlineData("beats the computer")]
    [InlineData("claims too early")]
    [InlineData("keeps her out")]
    [InlineData("closes his line, too")]
    public async Task Nobody_passes_by_keeping_a_player_out_who_is_back_in_time(string course)
    {
        var (lost, stays, room) = await BeginFirstGame();
        await lost.Shoot(stays, (9, 0));
        await Pass(3, lost, stays);
        lost.Guest.Line.Close();
        if (course == "closes his line, too")
        {
            stays.Guest.Line.Close();
            await Pass(12);
            Assert.True((await stays.Game.Open()).IsGood);
        }
        else
        {
            await Pass(12, stays);
            await stays.Guest.Until(static guest => guest.Seat.View?.Other is null);
        }
        if (course == "beats the computer")
        {
            await Pass(24, stays);
            Assert.True((await stays.Finish(room, 1)).IsGood);
            Assert.Equal(stays.Id, stays.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
            return;
        }
        if (course is "claims too early" or "closes his line, too")
            Assert.True((await stays.Finish(room, 1)).IsGood);
        Assert.True((await lost.Game.Open()).IsGood);
        Assert.True((await lost.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
        if (course == "closes his line, too")
        {
            await Pass(48, lost); // in vain
            await lost.Depart();
            await Pass(33);
            await lost.Meet(stays, room);
        }
        else if (course == "keeps her out")
        {
            await stays.Guest.Until(static guest => guest.Seat.View?.Other is not null);
            await stays.Tell(lost, RoomServiceEvent.SendReconnectRejection, "{}");
            Assert.True((await stays.Finish(room, 1)).IsGood);
            await lost.Depart();
            await stays.Depart();
            await lost.Meet(stays, room); // they play again
        }
        else
        {
            await stays.Guest.Until(static guest => guest.Seat.View?.Other is not null);
            await Pass(33, lost, stays);
            stays.Guest.Send(RoomServiceEvent.SendGameSnapshot, PlacedFleet.MatchWithTwoCounts(RuleType.Streak));
            var match = PlacedFleet.Match(RuleType.Streak);
            await stays.Tell(lost, RoomServiceEvent.SendGameSnapshot, match);
            Assert.Equal(match, lost.Guest.Heard[^1]);
            await lost.Tell(stays, RoomServiceEvent.SendGameSnapshotProceeded, "");
        }
        await lost.Shoot(stays, PlacedFleet.All);
        Assert.True((await lost.Finish(room, 1)).IsGood);
        Assert.Equal(lost.Id, lost.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>
    /// Her game knows only what it is told, and would say by it that she has lost, or wait for a shot that has fallen for the room.
    /// </summary>
    [Theory]
    [InlineData("is sunk between two tiles")]
    [InlineData("is hit by more than can have been fired")]
    [InlineData("has forgotten all shots")]
    public async Task Nobody_passes_by_what_he_tells_a_player_who_comes_back(string fleet)
    {
        var (returns, stays, room) = await BeginFirstGame(RuleType.OneShot);
        (int X, int Y)[] misses = [(9, 0), (9, 1), (9, 2)];
        foreach (var tile in misses)
        {
            await returns.Shoot(stays, tile);
            await stays.Shoot(returns, tile);
        }
        Assert.True((await returns.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
        await stays.Guest.Until(static guest => guest.News.Contains("entered 3"));
        var lie = fleet switch
        {
            "is sunk between two tiles" => PlacedFleet.MarkedMatch(RuleType.OneShot, misses, PlacedFleet.All, beside: 0.25f),
            "is hit by more than can have been fired" => PlacedFleet.MarkedMatch(RuleType.OneShot, misses, PlacedFleet.Others[..12]),
            _ => PlacedFleet.MarkedMatch(RuleType.OneShot, [], []),
        };
        stays.Guest.Send(RoomServiceEvent.SendGameSnapshot, lie);
        await stays.Tell(returns, RoomServiceEvent.SendGameSnapshot, PlacedFleet.MarkedMatch(RuleType.OneShot, misses, [], givenAway: (9, 5)));
        Assert.DoesNotContain(lie, returns.Guest.Heard);
        await returns.Tell(stays, RoomServiceEvent.SendGameSnapshotProceeded, "");
        await returns.Shoot(stays, (9, 3));
        await stays.Shoot(returns, (9, 5)); // no shot in her game, which goes on waiting for one
        await Pass(70, returns, stays);
        await returns.Depart();
        await stays.Finish(room, 1);
        Assert.True((await returns.Finish(room, 1)).IsGood);
        Assert.Equal(returns.Id, returns.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>
    /// The first player's game is changed, and says at last that it has won. The other one plays by the rules, or has waited in vain.
    /// </summary>
    [Theory]
    [InlineData("fires all shots in one turn", RuleType.OneShot)]
    [InlineData("fires single shots", RuleType.Salvo)]
    [InlineData("fires between two shots", RuleType.Streak)]
    [InlineData("fires ahead", RuleType.OneShot)]
    [InlineData("tells a match", RuleType.Streak)]
    [InlineData("never shoots", RuleType.Streak)]
    [InlineData("shoots beside the board", RuleType.Streak)]
    [InlineData("announces the end", RuleType.Streak)]
    [InlineData("fires what no game can read", RuleType.Streak)]
    [InlineData("brings another fleet", RuleType.Streak)]
    [InlineData("moves its ships", RuleType.Streak)]
    [InlineData("never stops asking", RuleType.Streak)]
    [InlineData("begins anew", RuleType.Streak)]
    [InlineData("comes back late", RuleType.Streak)]
    [InlineData("comes anew under the last salvo", RuleType.Salvo)]
    public async Task A_changed_game_wins_no_game_of_a_tournament(string cheat, RuleType rule)
    {
        var (players, match) = await BeginWithFour(rule);
        var room = new TournamentRoom(match, 1, 1);
        var (changed, honest) = Find(players, room);
        await changed.Meet(honest, room, cheat == "brings another fleet" ? PlacedFleet.Scramble(PlacedFleet.Damage("number")) : null);
        switch (cheat)
        {
            case "fires all shots in one turn" or "fires single shots":
                await changed.Shoot(honest, PlacedFleet.All);
                break;
            case "fires between two shots":
                await changed.Shoot(honest, (9, 0));
                await honest.Shoot(changed, (4, 4));
                await changed.Shoot(honest, PlacedFleet.All);
                break;
            case "fires ahead": // what falls first in the other game is water
                await changed.Shoot(honest, [.. Enumerable.Range(0, 10).Select(static row => (9, row))]);
                foreach (var (round, tile) in PlacedFleet.All.Index())
                {
                    await honest.Shoot(changed, (round % 10, round / 10));
                    await changed.Shoot(honest, tile);
                }
                break;
            case "fires what no game can read":
                foreach (var tile in PlacedFleet.All)
                    await changed.Tell(honest, RoomServiceEvent.SendShot, Json.Write(new Record(PlacedFleet.Place(tile)) { ["i"] = "x" }));
                break;
            case "moves its ships":
                changed.Guest.Send(RoomServiceEvent.SendFleetSetup, PlacedFleet.Moved);
                break;
            case "never stops asking":
                for (var time = 0; time < Protocol.MostInMatch; time++)
                    changed.Guest.Send(RoomServiceEvent.RequestResendLoot);
                break;
            case "tells a match":
                await changed.Shoot(honest, (9, 0));
                changed.Guest.Send(RoomServiceEvent.SendGameSnapshot, PlacedFleet.Match(PlacedFleet.Others));
                break;
            case "begins anew": // as soon as the other one's line has fallen
                await changed.Shoot(honest, (9, 0));
                honest.Guest.Line.Close();
                await Pass(6, changed);
                await Pass(6, changed);
                await changed.Depart();
                Assert.True((await changed.Enter(room, isFirst: true)).IsGood);
                Assert.True((await honest.Game.Open()).IsGood);
                break;
            case "comes back late": // and goes when her turn has just gone on
                await changed.Shoot(honest, (9, 0));
                Assert.True((await changed.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
                await honest.Guest.Until(static guest => guest.Seat.View?.Other?.Number > 2);
                await honest.Tell(changed, RoomServiceEvent.SendGameSnapshot, PlacedFleet.MatchInTurnOfTeller(rule));
                await Pass(48, changed, honest); // on a busy machine real seconds come on top, and after 58 nobody waits for him
                await changed.Tell(honest, RoomServiceEvent.SendGameSnapshotProceeded, "");
                await Pass(18, changed, honest);
                await changed.Depart();
                break;
            case "comes anew under the last salvo": // which has fallen in her game, and would be none for the room
                foreach (var (round, salvo) in PlacedFleet.All[..^6].Chunk(6).Index())
                {
                    await honest.FireSalvo(changed, salvo);
                    await changed.FireSalvo(honest, (9, round));
                }
                await changed.FireSalvo(honest, (9, 9));
                Assert.True((await changed.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
                honest.Guest.Send(RoomServiceEvent.SendShots, PlacedFleet.Salvo(PlacedFleet.All[^6..]));
                await Pass(6, changed, honest);
                honest.Guest.Send(RoomServiceEvent.SendGameSnapshot, PlacedFleet.EndedMatch);
                await Pass(50, changed, honest);
                await changed.Depart();
                break;
            case "never shoots" or "shoots beside the board":
                if (cheat != "never shoots")
                    await changed.Shoot(honest, (12, 0));
                await Pass(70, changed, honest);
                await honest.Depart();
                break;
            case "announces the end":
                await changed.Shoot(honest, PlacedFleet.All[1..]);
                await changed.Tell(honest, RoomServiceEvent.SendDisconnectReason, 3L);
                await Pass(30, changed, honest);
                await honest.Depart();
                break;
        }
        await changed.Finish(room, 1);
        await Pass(31, changed, honest);
        Assert.NotEqual(changed.Id, (await honest.Read(match))!.GetMatchGameStateData(1, 1)!.WinnerId);
        if (cheat.StartsWith("fires", StringComparison.Ordinal) || cheat is "tells a match" or "begins anew")
            return;
        Assert.True((await honest.Finish(room, 1)).IsGood);
        Assert.Equal(honest.Id, honest.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>The changed game shows itself ready, and lets no match begin. The honest one does what it can, and tells nothing.</summary>
    [Theory]
    [InlineData("never comes")]
    [InlineData("never opens")]
    [InlineData("says nothing")]
    [InlineData("never places")]
    [InlineData("enters twice")]
    [InlineData("hides nothing")]
    [InlineData("comes and goes")]
    [InlineData("keeps the other one out")]
    [InlineData("tells no match")]
    [InlineData("fires slowly")]
    public async Task Whoever_holds_up_a_game_has_lost_it(string way)
    {
        var (players, match) = await BeginWithFour();
        var room = new TournamentRoom(match, 1, 1);
        var (honest, changed) = Find(players, room);
        if (way == "never opens")
            (honest, changed) = (changed, honest);
        if (way is "comes and goes" or "enters twice")
        {
            for (var time = 0; time < 6; time++)
            {
                await Sit();
                if (way == "enters twice")
                    await changed.Guest.Enter(new JoinRoom("V 3.0", room.Name));
                else
                    await changed.Depart();
                await honest.Depart();
            }
        }
        else if (way is "keeps the other one out" or "tells no match")
        {
            for (var time = 0; time < 3; time++)
            {
                await honest.Meet(changed, room);
                Assert.True((await honest.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
                await changed.Guest.Until(static guest => guest.Seat.View?.Other?.Number > 2);
                if (way == "tells no match")
                    await Pass(48, honest, changed);
                else
                    await changed.Tell(honest, RoomServiceEvent.SendReconnectRejection, "{}");
                await honest.Depart();
                await changed.Depart();
            }
        }
        else if (way == "fires slowly")
        {
            await honest.Meet(changed, room);
            await honest.Shoot(changed, (9, 0));
            await Pass(180, honest, changed); // in one turn, or in several
        }
        else if (way is "never comes" or "never opens")
        {
            if (way == "never comes")
                Assert.True((await honest.Enter(room, isFirst: true)).IsGood);
            for (var time = 0; time < 150 && (await honest.Read(match))!.GetMatchGameStateData(1, 1)!.IsActive(); time++)
            {
                // Whoever looks at the bracket has gone for the server when its clock runs faster than his signs come.
                Assert.True((await changed.Game.Call(new UpdateActivity(new Document("""{"onlineStatus":20}""")))).IsGood);
                if (way == "never comes")
                    await Pass(6, honest);
                else
                {
                    Assert.Equal(Reason.NoSuchRoom, (await honest.Guest.Enter(new JoinRoom("V 3.0", room.Name) { IsNew = true })).Reason);
                    Clock.Move(TimeSpan.FromSeconds(1.5));
                }
            }
        }
        else
        {
            await Sit();
            if (way != "says nothing")
                await honest.Tell(changed, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            if (way == "hides nothing")
                await changed.Tell(honest, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            await honest.Tell(changed, RoomServiceEvent.SendLoot, "[]");
            var heard = honest.Guest.Heard.Count;
            await Pass(100, honest, changed);
            Assert.Null((await honest.Read(match))!.GetMatchGameStateData(1, 1)!.WinnerId);
            await Get<IGrainFactory>().GetGrain<IManagementGrain>(0).ForceActivationCollection(
                TimeSpan.Zero, TestContext.Current.CancellationToken); // as when the server dies: nobody has to wait from the beginning
            await Pass(105, honest, changed);
            await honest.Guest.Until(guest => guest.Heard.Count > heard); // that the other one has given up
            Assert.True((await honest.Finish(room, 1)).IsGood);
        }
        for (var tries = 0; tries < 50 && (await honest.Read(match))!.GetMatchGameStateData(1, 1)!.IsActive(); tries++)
            await Rest(50); // the room tells the tournament, and waits for no answer
        Assert.Equal(honest.Id, honest.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);

        async Task Sit()
        {
            Assert.True((await honest.Enter(room, isFirst: true)).IsGood);
            Assert.True((await changed.Enter(room, isFirst: false)).IsGood);
            await honest.Guest.Until(static guest => guest.Seat.View?.Other is not null);
            if (way != "says nothing")
                await changed.Tell(honest, RoomServiceEvent.SendReceiptConfirmation, "begun");
            await honest.Tell(changed, RoomServiceEvent.SendReceiptConfirmation, "begun");
        }
    }

    /// <summary>The changed game is back in the room at once, and the other player needs a moment each time.</summary>
    [Fact]
    public async Task Nobody_loses_a_game_on_the_way_back_into_it()
    {
        var (players, match) = await BeginWithFour();
        var room = new TournamentRoom(match, 1, 1);
        var (changed, honest) = Find(players, room);
        for (var time = 0; time < 13; time++)
        {
            Assert.True((await changed.Enter(room, isFirst: true)).IsGood);
            Assert.True((await honest.Game.Call(new UpdateActivity(new Document("""{"onlineStatus":20}""")))).IsGood);
            await Pass(18, changed);
            Assert.True((await honest.Enter(room, isFirst: false)).IsGood);
            await changed.Guest.Until(static guest => guest.Seat.View?.Other is not null);
            await changed.Tell(honest, RoomServiceEvent.SendPlayerData, "Bo");
            await honest.Tell(changed, RoomServiceEvent.SendReceiptConfirmation, "begun");
            await changed.Depart();
            await honest.Depart();
        }
        Assert.Null((await honest.Read(match))!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>Nor by leaving the match first.</summary>
    [Fact]
    public async Task A_host_wins_no_match_by_sending_his_opponent_away()
    {
        var (players, match) = await BeginWithFour();
        var host = players[0];
        var place = host.Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(host.Id);
        var room = new TournamentRoom(match, place.Round, place.Game);
        var (first, second) = Find(players, room);
        var kick = new KickPlayerFromEliminationMatch(match, place.Data!.OpponentOf(host.Id));
        await first.Meet(second, room);
        Assert.Equal(Reason.NotReached, (await host.Game.Call(kick)).Reason);
        await host.Depart();
        Assert.Equal(Reason.NotReached, (await host.Game.Call(kick)).Reason);
        Clock.Move(TimeSpan.FromMinutes(16)); // the other one does not tell that he has won
        Assert.True((await host.Game.Call(kick)).IsGood);
    }

    /// <summary>He alone could send somebody away.</summary>
    [Fact]
    public async Task A_host_who_leaves_his_friends_holds_up_nobody_for_ever()
    {
        var (players, match) = await BeginWithFour();
        var place = players[0].Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(players[0].Id);
        var friend = players.First(player => player.Id == place.Data!.OpponentOf(players[0].Id));
        var room = new TournamentRoom(match, place.Round, place.Game);
        Assert.True((await friend.Enter(room, isFirst: true)).IsGood);
        await Pass(150, friend);
        Assert.Null((await friend.Read(match))!.GetMatchGameStateData(place.Round, place.Game)!.WinnerId);
        await friend.Depart();
        Clock.Move(TimeSpan.FromHours(1));
        Assert.True((await friend.Enter(room, isFirst: true)).IsGood);
        for (var time = 0; time < 20 && (await friend.Read(match))!.GetMatchGameStateData(place.Round, place.Game)!.IsActive(); time++)
            await Pass(15, friend);
        Assert.Equal(friend.Id, friend.Bracket!.GetMatchGameStateData(place.Round, place.Game)!.WinnerId);
    }

    /// <summary>The host has read of it before he has passed.</summary>
    [Fact]
    public async Task Nobody_is_sent_away_from_the_final_by_a_call_that_means_his_first_game()
    {
        var (players, match) = await BeginWithFour();
        var host = players[0];
        var (ofHost, winner) = (FindOpponent(host), players.First(player => player != host && player.Id != host.Bracket!
            .GetCurrentlyActiveRoundAndGameForPlayer(host.Id).Data!.OpponentOf(host.Id)));
        foreach (var loser in new[] { ofHost, FindOpponent(winner) })
            Assert.True((await loser.Game.Call(new AbandonEliminationMatch(match))).IsGood);
        Assert.Equal(Reason.NoMatch, await Kick());
        await host.Read(match);
        Assert.Equal(Reason.None, await Kick());

        Captain FindOpponent(Captain player) => players.First(other => other.Id == host.Bracket!
            .GetCurrentlyActiveRoundAndGameForPlayer(player.Id).Data!.OpponentOf(player.Id));

        async Task<int> Kick() => (await host.Game.Call(new KickPlayerFromEliminationMatch(
            match, winner.Id, host.Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(winner.Id).ToDictionary()))).Reason;
    }

    /// <summary>Until then another device leads him back to them, also when he is beaten.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(true, false)]
    public async Task When_the_host_has_left_his_friends_the_next_one_can_send_them_away(bool isBeaten, bool deletesAccount)
    {
        var (players, match) = await BeginWithFour();
        var ofHost = players[0].Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(players[0].Id);
        if (isBeaten)
        {
            var room = new TournamentRoom(match, ofHost.Round, ofHost.Game);
            var (winner, host) = Find(players, room);
            await winner.Meet(host, room);
            await winner.Shoot(host, PlacedFleet.All);
            Assert.True((await host.Finish(room, 0)).IsGood);
            Assert.Equal(match, await FindOpen(host));
        }
        var (first, second) = Find(players, new TournamentRoom(match, 1, 3 - ofHost.Game));
        if (deletesAccount)
            Assert.True((await players[0].Game.Call(new DeleteAccount())).IsGood);
        else
        {
            await players[0].DisposeAsync();
            Clock.Move(TimeSpan.FromMinutes(62));
            await players[1].Game.Until(() => HasHost(match, players[1].Id), () => "Nobody takes his place.");
        }
        var kick = new KickPlayerFromEliminationMatch(match, first == players[1] ? second.Id : first.Id);
        Assert.False((await players[2].Game.Call(kick)).IsGood);
        Assert.True((await players[1].Game.Call(kick)).IsGood);
    }

    /// <summary>The server has died after it had promised the seats, before or after the tournament began.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_promised_tournament_begins_once_after_a_breakdown(bool hasBegun)
    {
        const string promised = "promised";
        var players = await Gather(4);
        var ids = players.Select(static player => player.Id).ToArray();
        var bracket = new BracketRecord { IsPublicMatch = true, Rules = new Record { ["ruleType"] = "streak", ["fleetSetupType"] = "standard" } };
        bracket.DrawFirstRound(ids, Random.Shared.Next);
        if (hasBegun)
            await Get<IGrainFactory>().GetGrain<ITournament>(promised).Begin(new TournamentPlan(ids, Json.Write(bracket.ToDictionary())));
        var waiters = ids.Select(static id => new WaitingListRecord.Waiter(id, new Document("{}"))).ToList();
        var list = new WaitingListRecord { Starting = new(promised, bracket.ToDictionary(), waiters) };
        await using (var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken))
        {
            database.Records.Add(new StoredRecord { Kind = "waiting list", Id = "four-streak/", Version = 1, Text = Forms.Write(list) });
            await database.SaveChangesAsync(TestContext.Current.CancellationToken);
        }

        Assert.True((await players[0].Game.Call(new CancelEliminationMatchmaking("four-streak"))).IsGood); // too late
        foreach (var player in players)
        {
            Assert.Equal(promised, (await player.Game.Call(new ParticipateInMatchmaking("four-streak"))).Read<ParticipateInMatchmaking.Answer>().MatchId);
            await player.Hear(promised);
        }
    }

    [Fact]
    public async Task Strangers_who_leave_their_games_alone_have_a_winner_all_the_same()
    {
        var players = await Gather(4);
        foreach (var player in players)
            Assert.True((await player.Game.Call(new ParticipateInMatchmaking("four-streak"))).IsGood);
        var match = (await FindOpen(players[0]))!;
        await players[0].Read(match);
        var room = new TournamentRoom(match, 1, 1);
        var (winner, loser) = Find(players, room);
        await winner.Meet(loser, room);
        await winner.Shoot(loser, PlacedFleet.All); // and neither tells of it
        for (var times = 0; (await players[0].Read(match))!.GetFinalMatchGameStateData()!.WinnerId is null; times++)
        {
            Assert.True(times < 16);
            Clock.Move(TimeSpan.FromMinutes(4));
            await Rest(300); // the server looks after its tournaments
        }
        Assert.True(players[0].IsComplete);
        Assert.Equal(winner.Id, players[0].Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>One waits already, and the other one is on his way. The whole machine may sleep, too.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(20)]
    public async Task Nobody_loses_a_game_because_the_server_was_away(int minutes)
    {
        var players = await Gather(4);
        foreach (var player in players)
            Assert.True((await player.Game.Call(new ParticipateInMatchmaking("four-streak"))).IsGood);
        var match = (await FindOpen(players[0]))!;
        await players[0].Read(match);
        var (first, _) = Find(players, new TournamentRoom(match, 1, 1));
        Assert.True((await first.Enter(new TournamentRoom(match, 1, 1), isFirst: true)).IsGood);
        await Pass(6, first);
        Clock.Move(TimeSpan.FromMinutes(minutes));
        await Task.Delay(500, TestContext.Current.CancellationToken); // the server looks after its rooms and tournaments
        Assert.All((await first.Read(match))!.Round1!.Values, static game => Assert.Null(game.WinnerId));
    }

    [Fact]
    public async Task Among_strangers_only_who_stays_away_for_long_can_be_sent_away()
    {
        var players = await Gather(4);
        var id = (string)(await players[0].Game.Call(new GetPublicEliminationMatches())).Read<GetPublicEliminationMatches.Answer>()
            .PublicMatches.Permanent.First(static setup => Equals(setup["maxPlayers"], 4L))["id"]!;
        foreach (var player in players)
            Assert.True((await player.Game.Call(new ParticipateInMatchmaking(id))).IsGood);
        var match = (await FindOpen(players[0]))!;
        var lobby = ChannelName.Of("ch_tournaments") + ChannelName.InfoEnding;
        var told = (await players[0].Game.Call(new ConnectChannel(lobby, 1))).Read<ChannelHistory>().Messages[0].Text;
        Assert.All(players, player => Assert.Contains(player.Id, told, StringComparison.Ordinal)); // what they have called there holds no longer
        await players[0].Read(match);
        var (first, second) = Find(players, new TournamentRoom(match, 1, 1));
        await Do(first, 22);
        await Do(second, 22);
        Clock.Move(TimeSpan.FromSeconds(20)); // not long enough for anybody to seem gone
        Assert.False((await first.Game.Call(new KickPlayerFromEliminationMatch(match, second.Id))).IsGood);
        await Do(second, 2);
        Assert.False((await first.Game.Call(new KickPlayerFromEliminationMatch(match, second.Id))).IsGood);
        for (var pause = 0; pause < 4; pause++)
        {
            Clock.Move(TimeSpan.FromSeconds(10));
            await Do(second, 2);
        }
        Assert.True((await first.Game.Call(new KickPlayerFromEliminationMatch(match, second.Id))).IsGood);
        Assert.True((await second.Read(match))!.IsPlayerKickedFromMatch(second.Id));
        Assert.False((await second.Game.Call(new KickPlayerFromEliminationMatch(match, first.Id))).IsGood); // he is out himself

        static async Task Do(Captain player, int status) =>
            Assert.True((await player.Game.Call(new UpdateActivity(new Document($$"""{"onlineStatus":{{status}}}""")))).IsGood);
    }

    [Fact]
    public async Task What_games_say_of_a_tournament_holds_nothing_else()
    {
        var players = await Gather(4);
        var (host, guest) = (players[0], players[1]);
        await host.Say(ChatMessageType.EliminationMatchInvitation,
            """{"cParticipants":8,"GameRules":{"ruleType":"Salvo","fleetSetupType":"russian","difficulty":"<b>"},"MatchId":"x"}""", guest.Id);
        Assert.Equal("""{"cParticipants":8,"GameRules":{"ruleType":"salvo","fleetSetupType":"russian","keepDistance":true}}""",
            await guest.Receive(ChatMessageType.EliminationMatchInvitation, host.Id));
        Assert.Equal(Reason.DamagedRequest, (await host.Say(ChatMessageType.EliminationMatchInvitation, """{"cParticipants":6}""", guest.Id)).Reason);
        await guest.Game.Call(new UpdateBlacklist(new Document($$$"""{"{{{host.Id}}}":{"name":"Ida"}}""")));
        await host.Say(ChatMessageType.EliminationMatchInvitation, """{"GameRules":{"ruleType":"salvo","fleetSetupType":"classic"}}""", guest.Id);
        Assert.Equal("rejection_blocked_by_user", await host.Receive(ChatMessageType.EliminationMatchInvitationSystemRejection, guest.Id));

        var channel = ChannelName.OfTournament(await Begin(players));
        await host.Game.Call(new ChangeName("Ida"));
        Assert.True((await Post(channel, ChatMessageType.ChannelNotification,
            """{"RawMessage":"channelInfo_playerLeftGame","Tag":"<size=99>","PlaceholdersAndReplacements":{"{player}":"Bo","{x}":"y"}}""")).IsGood);
        var posts = (await guest.Game.Call(new ConnectChannel(channel, 5))).Read<ChannelHistory>().Messages;
        var told = new ChatRecord();
        told.FromJSON(Forms.Read<ChannelPost>(posts[0].Text).Content.Text);
        var notice = new LocalizeMessageData(Json.AsRecord(Json.Read(told.Message!)));
        Assert.Equal(("Ida", 1), (notice.PlaceholdersAndReplacements!["{player}"], notice.PlaceholdersAndReplacements.Count));
        Assert.DoesNotContain("size", told.Message);
        Assert.Equal(Reason.DamagedRequest, (await Post(channel, ChatMessageType.ChannelNotification, """{"RawMessage":"Windows/Close"}""")).Reason);

        var lobby = ChannelName.Of("ch_tournaments") + ChannelName.InfoEnding;
        Assert.Equal(Reason.NoSuchTournament, (await Post(lobby, ChatMessageType.ChannelInfoEliminationMatchPromotion, """{"id":"mine"}""")).Reason);
        Assert.True((await Post(lobby, ChatMessageType.ChannelInfoEliminationMatchPromotion, """{"id":"four-salvo","maxPlayers":99}""")).IsGood);
        Assert.Equal(Reason.DamagedRequest, (await Post(lobby, ChatMessageType.TextMessage, "Ahoy")).Reason);

        Task<Answer> Post(string channel, ChatMessageType type, string text) =>
            host.Game.Call(new PostToChannel(channel, new ChatRecord { ChatMessageType = type, Message = text }.ToJSON()));
    }

    /// <summary>They are there for everybody: their lines have said so.</summary>
    async Task<Captain[]> Gather(int count)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, count).Select(_ => Captain.Arrive(NewLine())));
        foreach (var player in players)
        {
            while (!(await Get<IGrainFactory>().GetGrain<IPresence>(player.Id).Show()).IsHeard)
                await Task.Delay(5, TestContext.Current.CancellationToken);
        }
        return players;
    }

    /// <summary>A tournament of four friends, as its host knows it.</summary>
    private protected async Task<(Captain[] Players, string Match)> BeginWithFour(RuleType rule = RuleType.Streak)
    {
        var players = await Gather(4);
        var match = await Begin(players, rule);
        await players[0].Read(match);
        return (players, match);
    }

    /// <summary>The two of its first game sit in their room.</summary>
    async Task<(Captain First, Captain Second, TournamentRoom Room)> BeginFirstGame(RuleType rule = RuleType.Streak)
    {
        var (players, match) = await BeginWithFour(rule);
        var room = new TournamentRoom(match, 1, 1);
        var (first, second) = Find(players, room);
        await first.Meet(second, room);
        return (first, second, room);
    }

    static async Task<string> Begin(Captain[] players, RuleType rule = RuleType.Streak)
    {
        foreach (var guest in players[1..])
            Assert.True((await guest.Accept(players[0])).IsGood);
        var answer = await players[0].Create(players.Select(static player => player.Id), rule);
        Assert.True(answer.IsGood, answer.Text);
        return answer.Read<CreateEliminationMatch.Answer>().MatchId;
    }

    /// <summary>The first game that can be played now.</summary>
    static TournamentRoom? FindGame(BracketRecord bracket)
    {
        for (var round = 1; round <= 3; round++)
        {
            for (var game = 1; game <= 4; game++)
            {
                if (bracket.GetMatchGameStateData(round, game)?.IsActive() == true)
                    return new TournamentRoom(bracket.MatchId!, round, game);
            }
        }
        return null;
    }

    static (Captain First, Captain Second) Find(Captain[] players, TournamentRoom room)
    {
        var game = players[0].Bracket!.GetMatchGameStateData(room.Round, room.Game)!;
        return (players.First(player => player.Id == game.Player1Id), players.First(player => player.Id == game.Player2Id));
    }

    static async Task<string?> FindOpen(Captain player) =>
        (await player.Game.Call(new SubscribeToEliminationMatchChannels([]))).Read<SubscribeToEliminationMatchChannels.Answer>().OpenMatch?.MatchId;

    static async Task<long> ReadStatistic(Captain player, string name) =>
        (await player.Game.Call(new GetAllPlayerData())).Read<Dictionary<string, GetAllPlayerData.Entry>>()[GetAllPlayerData.State]
            .Statistics!.GetValueOrDefault(name);

    async Task<long> ReadScore(Captain player, string board)
    {
        await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken);
        return await database.Scores.Where(row => row.Player == player.Id && row.Board == board).Select(static row => row.Points)
            .FirstOrDefaultAsync(TestContext.Current.CancellationToken);
    }

    bool HasHost(string match, string player)
    {
        using var database = Get<IDbContextFactory<ServerDatabase>>().CreateDbContext();
        return database.Records.Any(row => row.Kind == "tournament" && row.Id == match && row.Text.Contains($"[\"{player}\""));
    }

    bool HasTournament(string match)
    {
        using var database = Get<IDbContextFactory<ServerDatabase>>().CreateDbContext();
        return database.Records.Any(row => row.Kind == "tournament" && row.Id == match);
    }

    /// <summary>The server's clock goes on, and these give signs meanwhile while they sit in a room.</summary>
    async Task Pass(int seconds, params Captain[] awake)
    {
        for (var second = 0; second < seconds; second += 3)
        {
            Clock.Move(TimeSpan.FromSeconds(3));
            foreach (var player in awake)
            {
                if (player.Guest.Seat.View is { } view)
                    player.Guest.Say(new RoomMessage(view.Room, view.Self.Visit, view.Other?.Visit ?? 0) { Known = 0 });
            }
            await Rest(50);
        }
    }
}
