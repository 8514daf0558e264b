/*
 * Plays tournaments against the server, from the invitation or the waiting list to the winner, and
 * checks what is left behind: brackets, statistics, scores, messages and stored records. The tests
 * act through calls on the players' lines and then look at the result from another side, often as
 * another player. A captain's Bracket is only as new as his last Read or Take, so a test has to
 * fetch it again before it judges a change. Limits of time are reached by moving the server's
 * clock, followed by a wait until the server has acted on it.
 */
using Brinewake.Server.Storage;
using Brinewake.Server.Tournaments;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

public partial class TournamentTests : ServerTest
{
    /// <summary>
    /// The statistic that counts victories in tournaments of four; the merging test reads its
    /// counterpart for eight.
    /// </summary>
    const string WinsOfFour = "eliminationWinsP4";

    /// <summary>
    /// Plays every game by the same rule: whoever stands first in the bracket sinks the whole fleet
    /// of the second. Afterwards each of the four is asked separately, so that a winner known only
    /// to the host would not do.
    /// </summary>
    [Fact]
    public async Task Four_friends_play_until_one_has_won_and_all_agree_on_him()
    {
        var players = await Gather(4);
        var match = await Begin(players);
        Assert.True((await players[0].Create(players.Select(static player => player.Id))).Reason == Reason.GuestMissing); // all play already
        foreach (var player in players)
            await player.Read(match);
        // For four players this runs three times: two games of the first round, then the final. It
        // ends when the bracket has no active game left.
        while (FindGame(players[0].Bracket!) is { } room)
        {
            var (first, second) = Find(players, room);
            await first.Meet(second, room);
            await first.Shoot(second, PlacedFleet.All);
            // The winner reports 1 and the loser 0, and both reports must be accepted.
            Assert.True((await first.Finish(room, 1)).IsGood);
            Assert.True((await second.Finish(room, 0)).IsGood);
            first.Leave();
            second.Leave();
            // FindGame looks only at this bracket. Without the new reading it would give the same
            // finished room again.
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
            // Both finalists have 200 points and the other two 100, so this board rewards reaching
            // the final, not winning it. The victory itself counts on the board for winners, read
            // just before.
            Assert.Equal(bracket.GetFinalMatchGameStateData()!.ContainsPlayer(player.Id) ? 200 : 100,
                await ReadScore(player, LeaderboardId.EliminationAlltime));
        }
        await Begin(players); // and once more
    }

    /// <summary>
    /// Collects attempts that must fail, by an outsider, by a player of the other game and by a
    /// guest who is not the host. At the end the bracket must be the same as before them all.
    /// </summary>
    [Fact]
    public async Task Nobody_changes_a_tournament_for_others()
    {
        var players = await Gather(5);
        var (host, eve) = (players[0], players[4]);
        var four = players[..4];
        // Everybody is there, but nobody has accepted an invitation, and that is enough for a
        // refusal.
        Assert.Equal(Reason.GuestMissing, (await host.Create(four.Select(static player => player.Id))).Reason); // never asked
        var match = await Begin(four);
        foreach (var guest in four)
            await guest.Read(match);
        var room = FindGame(host.Bracket!)!.Value;
        var (first, second) = Find(four, room);
        // The two of the other game in the first round. They belong to the tournament but not to
        // this room, which tells their refusals from those of eve, who belongs to neither.
        var (third, fourth) = Find(four, new TournamentRoom(match, 1, room.Game == 1 ? 2 : 1));
        // Kept as text, so that the comparison at the end covers the whole bracket and not just
        // the fields that a test thinks of.
        var before = Json.Write((await host.Read(match))!.ToDictionary());
        // To an outsider the tournament does not exist, whether she asks for it or tries to enter
        // a room. A participant who tries the wrong room gets the same reason.
        Assert.Equal(Reason.NoSuchTournament, (await eve.Game.Call(new GetEliminationMatch(match))).Reason);
        Assert.Equal(Reason.NoSuchTournament, (await eve.Enter(room, isFirst: true)).Reason);
        Assert.Equal(Reason.NoSuchTournament, (await third.Enter(room, isFirst: false)).Reason);
        Assert.Equal(Reason.DamagedRequest, (await eve.Game.Call(new ConnectChannel(ChannelName.OfTournament(match), 5))).Reason);
        Assert.Equal(Reason.NoMatch, (await third.Finish(room, 1)).Reason);
        Assert.Equal(Reason.NoMatch, (await first.Finish(room, 1)).Reason); // nobody has played
        Assert.NotEqual(host.Id, fourth.Id == host.Id ? third.Id : fourth.Id);
        // Gives players[1] as the guest and players[3] as the target. Neither is the host, so the
        // refusal comes from the guest's lack of the right and not from whom he has chosen.
        var guestOfHost = four.First(player => player != host);
        var target = four.Last(player => player != guestOfHost);
        Assert.False((await guestOfHost.Game.Call(new KickPlayerFromEliminationMatch(match, target.Id))).IsGood);
        Assert.False((await eve.Game.Call(new KickPlayerFromEliminationMatch(match, target.Id))).IsGood);
        // A guest can give up for himself, but not in the name of another player.
        Assert.Equal(Reason.DamagedRequest, (await guestOfHost.Game.Call(new AbandonEliminationMatch(match, target.Id))).Reason);
        Assert.False((await host.Game.Call(new AbandonEliminationMatch(match))).IsGood);
        // A forged message about a match of her own, sent straight to the host. He must not hear
        // of it, which is checked below by the word evil.
        await eve.Say(ChatMessageType.EliminationMatchUpdatedStateInformation, $$"""{"matchId":"evil","ownerId":"{{eve.Id}}"}""", host.Id);
        Assert.Equal(Reason.GuestMissing, (await guestOfHost.Accept(eve)).Reason);
        Assert.Equal(before, Json.Write((await host.Read(match))!.ToDictionary()));
        Assert.False(host.HasHeard("evil"));
        Assert.Equal(second.Id, host.Bracket!.GetMatchGameStateData(room.Round, room.Game)!.OpponentOf(first.Id));
    }

    /// <summary>
    /// Two players of one game leave one after the other, and the host then removes his own
    /// opponent. So the whole tournament is decided without a shot.
    /// </summary>
    [Fact]
    public async Task Whoever_meets_somebody_who_has_left_passes_also_when_he_left_while_he_waited()
    {
        var (players, match) = await BeginWithFour();
        var ofHost = players[0].Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(players[0].Id);
        var (third, fourth) = Find(players, new TournamentRoom(match, 1, 3 - ofHost.Game));
        // With this the third player has passed to the next round. When he leaves as well, the
        // place in the final that he had won is given up too.
        Assert.True((await fourth.Game.Call(new AbandonEliminationMatch(match))).IsGood);
        Assert.True((await third.Game.Call(new AbandonEliminationMatch(match))).IsGood); // he has passed, and waits for the other game
        Assert.Null(await FindOpen(third));
        var kicked = ofHost.Data!.OpponentOf(players[0].Id);
        // The opponent of the host still has the match open, while the third player, who has left,
        // has none.
        Assert.Equal(match, await FindOpen(players.First(player => player.Id == kicked)));
        // Sending the opponent away brings the host into a final where nobody is left to meet him.
        // So this one answer must already say that the match has ended.
        var answer = (await players[0].Game.Call(new KickPlayerFromEliminationMatch(match, kicked))).Read<KickPlayerFromEliminationMatch.Answer>();
        // Puts the bracket from the answer into the captain, so the next check judges the answer
        // itself and not a later reading.
        players[0].Take(answer.Match);
        Assert.Equal((true, players[0].Id), (answer.MatchEnded, players[0].Bracket!.GetFinalMatchGameStateData()!.WinnerId));
        Assert.Equal(1, await ReadStatistic(players[0], WinsOfFour));
    }

    /// <summary>
    /// Follows the number of those waiting as players join and leave: 1, 2, then one goes, 2, 3,
    /// and with the fourth the tournament begins.
    /// </summary>
    [Fact]
    public async Task Strangers_see_each_other_come_and_go_and_begin_when_they_are_enough()
    {
        var players = await Gather(5);
        var offer = (await players[0].Game.Call(new GetPublicEliminationMatches())).Read<GetPublicEliminationMatches.Answer>().PublicMatches;
        var id = (string)offer.Permanent.First(static setup => Equals(setup["maxPlayers"], 4L))["id"]!;
        // The two joins run one after the other, since a tuple is worked out from left to right.
        // The numbers depend on that order.
        Assert.Equal((1, 2), (await Join(players[0]), await Join(players[1])));
        // Who waits already is told of the newcomer, while the newcomer gets no message about
        // himself.
        await players[0].Hear(players[1].Id);
        Assert.False(players[1].HasHeard(players[1].Id));
        await players[0].Game.Call(new CancelEliminationMatchmaking(id));
        await players[1].Hear(nameof(ServerSystemMessageType.EliminationMatchmakingUpdateRemoveParticipant));
        await players[4].DisposeAsync();
        // One of the first two has cancelled, so the count goes on from 1. Somebody still counted
        // after leaving would make it 3 and 4.
        Assert.Equal((2, 3), (await Join(players[2]), await Join(players[3])));
        Assert.Equal(0, await Join(players[0])); // it has begun with him
        foreach (var player in players[..4])
        {
            // Each game of the first round seats two, so two games make four players.
            Assert.Equal(4, (await player.Read((await FindOpen(player))!))!.Round1!.Count * 2);
            // players[0] joined last and so set the tournament going himself; the message is
            // expected only by those who were waiting.
            if (player != players[0])
                await player.Hear(nameof(ServerSystemMessageType.EliminationMatchmakingUpdateMatchCreated));
        }

        async Task<int> Join(Captain player)
        {
            var answer = (await player.Game.Call(new ParticipateInMatchmaking(id))).Read<ParticipateInMatchmaking.Answer>();
            // No matchmaking in the answer gives 0, which is how a tournament that has just begun
            // shows itself here.
            return answer.Matchmaking?.Participants.Length ?? 0;
        }
    }

    /// <summary>Both accounts have won, and each of them has won again since its last visit.</summary>
    [Fact]
    public async Task Victories_come_along_when_one_account_takes_in_another()
    {
        var (home, away) = (await SignIn(), await SignIn());
        // The victories are written straight into the table, so no games need be played for them.
        await Win(new() { Player = home.Line.ProfileId!, WonOfFour = 2 });
        await Win(new() { Player = away.Line.ProfileId!, WonOfFour = 3 });
        // This call is the visit that the summary means. What is added after it is still
        // outstanding when the accounts are joined.
        foreach (var line in new[] { home, away })
            Assert.True((await line.Call(new SubscribeToEliminationMatchChannels([]))).IsGood);
        await Win(new() { Player = home.Line.ProfileId!, WonOfFour = 1 });
        await Win(new() { Player = away.Line.ProfileId!, WonOfFour = 1, WonOfEight = 2, IsOver = true });
        // The identity must belong to the second account first. Only then does the first account,
        // by naming the same identity, take in the other one.
        Assert.True((await away.Call(new AttachIdentity(IdentityKind.Apple, "1") { Token = "proof of 1" })).IsGood);
        Assert.True((await home.Call(new MergeIdentity(IdentityKind.Apple, "1") { Token = "proof of 1" })).IsGood);
        var told = (await home.Call(new SubscribeToEliminationMatchChannels([]))).Read<SubscribeToEliminationMatchChannels.Answer>();
        // A row of the account taken in was over, and still the device is not told to delete its
        // tournament data.
        Assert.DoesNotContain("DELETE_LOCAL_ELIMINATIONMATCHDATA", told.Attributes!.Keys);
        var captain = Captain.On(home);
        // The victories of four add up over both accounts and both times: 2 + 1 at home and 3 + 1
        // away make 7. The 2 of eight come from the other account alone.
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

    /// <summary>
    /// Nobody plays or leaves here; time alone must end the tournament and set its players free.
    /// </summary>
    [Fact]
    public async Task A_tournament_that_nobody_plays_ends_after_a_week_and_goes_from_the_devices()
    {
        var players = await Gather(4);
        var match = await Begin(players);
        // A little more than seven days, so that the limit is surely passed. The record goes only
        // when the server acts on it, hence the waiting below.
        Clock.Move(TimeSpan.FromDays(7.1));
        await players[1].Game.Until(() => !HasTournament(match), () => "It goes on.");
        Assert.Equal(Reason.NoSuchTournament, (await players[1].Game.Call(new GetEliminationMatch(match))).Reason);
        var answer = await players[1].Game.Call(new SubscribeToEliminationMatchChannels([]));
        // The server no longer knows the match, so the device is told by this key to drop what it
        // has kept of it.
        Assert.Contains("DELETE_LOCAL_ELIMINATIONMATCHDATA", answer.Read<SubscribeToEliminationMatchChannels.Answer>().Attributes!.Keys);
        // Works only if the tournament that has ended no longer holds the four players.
        await Begin(players);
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
        // The state after the breakdown is built by hand: a drawn bracket, a waiting list that
        // still promises it and, in one of the two cases, a tournament that has begun.
        var bracket = new BracketRecord { IsPublicMatch = true, Rules = new Record { ["ruleType"] = "streak", ["fleetSetupType"] = "standard" } };
        bracket.DrawFirstRound(ids, Random.Shared.Next);
        // In this case the tournament runs already under the promised id, but the list does not
        // know it. Beginning it from the list again must not make a second one.
        if (hasBegun)
            await Get<IGrainFactory>().GetGrain<ITournament>(promised).Begin(new TournamentPlan(ids, Json.Write(bracket.ToDictionary())));
        var waiters = ids.Select(static id => new WaitingListRecord.Waiter(id, new Document("{}"))).ToList();
        var list = new WaitingListRecord { Starting = new(promised, bracket.ToDictionary(), waiters) };
        // The record is stored before any player calls for this list, so that the server comes
        // upon the unfinished start and not upon an empty list.
        await using (var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken))
        {
            database.Records.Add(new StoredRecord { Kind = "waiting list", Id = "four-streak/", Version = 1, Text = Forms.Write(list) });
            await database.SaveChangesAsync(TestContext.Current.CancellationToken);
        }

        // The call is answered as good but takes nobody out: below, players[0] is led to the
        // promised match like the others.
        Assert.True((await players[0].Game.Call(new CancelEliminationMatchmaking("four-streak"))).IsGood); // too late
        foreach (var player in players)
        {
            // Each must get the very id that was promised. Another one would mean that a second
            // tournament had been made.
            Assert.Equal(promised, (await player.Game.Call(new ParticipateInMatchmaking("four-streak"))).Read<ParticipateInMatchmaking.Answer>().MatchId);
            await player.Hear(promised);
        }
    }

    /// <summary>
    /// One game is played but not reported, and the others are not played at all. The server has to
    /// find a winner of the final by itself.
    /// </summary>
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
        // Up to 16 turns of four minutes, a little more than an hour on the server's clock. If
        // there is still no winner then, the assertion inside fails, so the loop cannot run for
        // ever.
        for (var times = 0; (await players[0].Read(match))!.GetFinalMatchGameStateData()!.WinnerId is null; times++)
        {
            Assert.True(times < 16);
            Clock.Move(TimeSpan.FromMinutes(4));
            await Rest(300); // the server looks after its tournaments
        }
        Assert.True(players[0].IsComplete);
        // The game that was played goes to the one who sank the fleet, although neither player
        // reported it.
        Assert.Equal(winner.Id, players[0].Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
    }

    /// <summary>
    /// Sends messages with more in them than belongs there and looks at what comes out at the other
    /// end. The server either rebuilds the text from the values it knows or refuses it.
    /// </summary>
    [Fact]
    public async Task What_games_say_of_a_tournament_holds_nothing_else()
    {
        var players = await Gather(4);
        var (host, guest) = (players[0], players[1]);
        await host.Say(ChatMessageType.EliminationMatchInvitation,
            """{"cParticipants":8,"GameRules":{"ruleType":"Salvo","fleetSetupType":"russian","difficulty":"<b>"},"MatchId":"x"}""", guest.Id);
        // The rule is now in small letters, the difficulty and the match id are gone, and
        // keepDistance has been added. The comparison is exact, so any other field that came
        // through would fail it.
        Assert.Equal("""{"cParticipants":8,"GameRules":{"ruleType":"salvo","fleetSetupType":"russian","keepDistance":true}}""",
            await guest.Receive(ChatMessageType.EliminationMatchInvitation, host.Id));
        // Eight participants were accepted above; six are not.
        Assert.Equal(Reason.DamagedRequest, (await host.Say(ChatMessageType.EliminationMatchInvitation, """{"cParticipants":6}""", guest.Id)).Reason);
        // Three dollar signs let the id stand in triple braces among the JSON's own. From here on
        // the guest blocks the host, whose next invitation is answered by a rejection.
        await guest.Game.Call(new UpdateBlacklist(new Document($$$"""{"{{{host.Id}}}":{"name":"Ida"}}""")));
        await host.Say(ChatMessageType.EliminationMatchInvitation, """{"GameRules":{"ruleType":"salvo","fleetSetupType":"classic"}}""", guest.Id);
        Assert.Equal("rejection_blocked_by_user", await host.Receive(ChatMessageType.EliminationMatchInvitationSystemRejection, guest.Id));

        var channel = ChannelName.OfTournament(await Begin(players));
        // The name must be changed before the notice is posted, because the notice is expected to
        // carry it.
        await host.Game.Call(new ChangeName("Ida"));
        Assert.True((await Post(channel, ChatMessageType.ChannelNotification,
            """{"RawMessage":"channelInfo_playerLeftGame","Tag":"<size=99>","PlaceholdersAndReplacements":{"{player}":"Bo","{x}":"y"}}""")).IsGood);
        var posts = (await guest.Game.Call(new ConnectChannel(channel, 5))).Read<ChannelHistory>().Messages;
        var told = new ChatRecord();
        // The text is wrapped twice: the stored message holds a channel post, and the content of
        // that post holds the chat record.
        told.FromJSON(Forms.Read<ChannelPost>(posts[0].Text).Content.Text);
        var notice = new LocalizeMessageData(Json.AsRecord(Json.Read(told.Message!)));
        // The host wrote Bo and gets his own name, Ida, instead. The count of 1 shows that the
        // made-up placeholder {x} was dropped.
        Assert.Equal(("Ida", 1), (notice.PlaceholdersAndReplacements!["{player}"], notice.PlaceholdersAndReplacements.Count));
        Assert.DoesNotContain("size", told.Message);
        Assert.Equal(Reason.DamagedRequest, (await Post(channel, ChatMessageType.ChannelNotification, """{"RawMessage":"Windows/Close"}""")).Reason);

        var lobby = ChannelName.Of("ch_tournaments") + ChannelName.InfoEnding;
        // A promotion must name a tournament that is on offer: mine is unknown, while four-salvo
        // passes even with 99 players in the text. Plain chat is refused in this channel.
        Assert.Equal(Reason.NoSuchTournament, (await Post(lobby, ChatMessageType.ChannelInfoEliminationMatchPromotion, """{"id":"mine"}""")).Reason);
        Assert.True((await Post(lobby, ChatMessageType.ChannelInfoEliminationMatchPromotion, """{"id":"four-salvo","maxPlayers":99}""")).IsGood);
        Assert.Equal(Reason.DamagedRequest, (await Post(lobby, ChatMessageType.TextMessage, "Ahoy")).Reason);

        // The host is the sender each time, so the refusals are due to the text, its type or the
        // channel, not to a change of sender.
        Task<Answer> Post(string channel, ChatMessageType type, string text) =>
            host.Game.Call(new PostToChannel(channel, new ChatRecord { ChatMessageType = type, Message = text }.ToJSON()));
    }
}
