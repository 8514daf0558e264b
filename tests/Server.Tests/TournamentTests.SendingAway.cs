/*
 * Checks when a player can be sent out of a tournament, and by whom: by the host, by the one who
 * follows him, and among strangers. Each test begins a match, learns from the bracket who sits in
 * which game, and then sends the call that removes somebody. Mostly a refusal comes first, then
 * something changes, such as the clock or the bracket that the host has read, and a like call
 * succeeds. The order of the steps is therefore what is tested.
 */
namespace Brinewake.Server.Tests;

public partial class TournamentTests
{
    /// <summary>Nor by leaving the match first.</summary>
    [Fact]
    public async Task A_host_wins_no_match_by_sending_his_opponent_away()
    {
        var (players, match) = await BeginWithFour();
        var host = players[0];
        // The host's place is looked up and not presumed, so the test holds in whichever game of
        // the first round he plays.
        var place = host.Bracket!.GetCurrentlyActiveRoundAndGameForPlayer(host.Id);
        var room = new TournamentRoom(match, place.Round, place.Game);
        var (first, second) = Find(players, room);
        // This one request is sent three times unchanged, so that only what happens in between can
        // change the answer.
        var kick = new KickPlayerFromEliminationMatch(match, place.Data!.OpponentOf(host.Id));
        // While both sit in the room the opponent cannot be sent away. The host's own departure
        // changes nothing about that, and only the sixteen minutes do.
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
        // The friend sits alone and gives signs for 150 seconds, in 50 steps. That alone must not
        // make him the winner.
        await Pass(150, friend);
        Assert.Null((await friend.Read(match))!.GetMatchGameStateData(place.Round, place.Game)!.WinnerId);
        await friend.Depart();
        // The hour passes while he is out of the room himself, so he has to enter again before he
        // can be given the game.
        Clock.Move(TimeSpan.FromHours(1));
        Assert.True((await friend.Enter(room, isFirst: true)).IsGood);
        // At most 20 turns of 15 seconds, which is five minutes of the server's clock. The bound
        // lets a game that never ends fail at the last assertion instead of holding up the test.
        // The condition reads the match anew, so that assertion sees the newest bracket.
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
        // The winner is whoever is neither the host nor the host's opponent, thus one of the two
        // in the other game.
        var (ofHost, winner) = (FindOpponent(host), players.First(player => player != host && player.Id != host.Bracket!
            .GetCurrentlyActiveRoundAndGameForPlayer(host.Id).Data!.OpponentOf(host.Id)));
        // Both opponents are worked out before the first of them gives up, because the array is
        // filled before the loop begins. Then the host and the winner are left for the final.
        foreach (var loser in new[] { ofHost, FindOpponent(winner) })
            Assert.True((await loser.Game.Call(new AbandonEliminationMatch(match))).IsGood);
        // The host's bracket still shows the first round, so his call names the winner's old game
        // and is refused. After the reading the same helper names the final, and the call passes.
        Assert.Equal(Reason.NoMatch, await Kick());
        await host.Read(match);
        Assert.Equal(Reason.None, await Kick());

        Captain FindOpponent(Captain player) => players.First(other => other.Id == host.Bracket!
            .GetCurrentlyActiveRoundAndGameForPlayer(player.Id).Data!.OpponentOf(player.Id));

        // The match and the player are the same in both calls; only the place, taken from the
        // host's bracket at that moment, differs.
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
        // 3 - Game names the other game of the first round: 1 gives 2, and 2 gives 1.
        var (first, second) = Find(players, new TournamentRoom(match, 1, 3 - ofHost.Game));
        if (deletesAccount)
            Assert.True((await players[0].Game.Call(new DeleteAccount())).IsGood);
        else
        {
            await players[0].DisposeAsync();
            Clock.Move(TimeSpan.FromMinutes(62));
            // The clock alone does not suffice: the test waits until the stored tournament names
            // players[1] first. A deleted account needs neither the hour nor this waiting.
            await players[1].Game.Until(() => HasHost(match, players[1].Id), () => "Nobody takes his place.");
        }
        // Somebody from the game in which the host did not play, and never players[1] himself.
        var kick = new KickPlayerFromEliminationMatch(match, first == players[1] ? second.Id : first.Id);
        // players[2] asks while the other is still in the tournament, so the refusal is due to who
        // asks. The same request then passes for players[1].
        Assert.False((await players[2].Game.Call(kick)).IsGood);
        Assert.True((await players[1].Game.Call(kick)).IsGood);
    }

    [Fact]
    public async Task Among_strangers_only_who_stays_away_for_long_can_be_sent_away()
    {
        var players = await Gather(4);
        // Equals compares boxed values here, so the 4 must be a long; an int would match no setup.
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
        // A new status does not open the way at once: the call is refused again right after it.
        await Do(second, 2);
        Assert.False((await first.Game.Call(new KickPlayerFromEliminationMatch(match, second.Id))).IsGood);
        // Forty more seconds pass, and the second player reports after each ten. He is not silent,
        // and yet he can be sent away at the end, since he has kept to this status for so long.
        for (var pause = 0; pause < 4; pause++)
        {
            Clock.Move(TimeSpan.FromSeconds(10));
            await Do(second, 2);
        }
        Assert.True((await first.Game.Call(new KickPlayerFromEliminationMatch(match, second.Id))).IsGood);
        Assert.True((await second.Read(match))!.IsPlayerKickedFromMatch(second.Id));
        Assert.False((await second.Game.Call(new KickPlayerFromEliminationMatch(match, first.Id))).IsGood); // he is out himself

        // With two dollar signs only doubled braces hold a value, so the single ones stay part of
        // the JSON.
        static async Task Do(Captain player, int status) =>
            Assert.True((await player.Game.Call(new UpdateActivity(new Document($$"""{"onlineStatus":{{status}}}""")))).IsGood);
    }
}
