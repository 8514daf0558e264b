namespace Brinewake.Server.Tests;

public partial class TournamentTests
{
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
            await Pass(15, first);
            await first.Guest.Until(static guest => guest.Seat.View?.Other is null);
        }
        else
            await second.Depart();
        Assert.Equal(Reason.NoMatch, (await first.Finish(room, 1)).Reason);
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
}
