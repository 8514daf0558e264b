/*
 * Plays first-round games of a tournament in which one side breaks the rules, stalls or lies, and
 * checks whom the bracket names as winner. A test takes two players from BeginWithFour and Find,
 * or from BeginFirstGame, lets them send room events to each other, moves time on with Pass, and
 * claims the win with Finish or looks it up with Read. The text given to a theory chooses the
 * course, while the beginning and the last checks are shared. After entering, a test waits until
 * one player sees the other before they talk.
 */
namespace Brinewake.Server.Tests;

public partial class TournamentTests
{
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
        // Find gives first the player who has to open the room; the other one would be refused if
        // he entered with isFirst: true.
        var (honest, changed) = Find(players, room);
        Assert.True((await honest.Enter(room, isFirst: true)).IsGood);
        Assert.True((await changed.Enter(room, isFirst: false)).IsGood);
        await honest.Guest.Until(static guest => guest.Seat.View?.Other is not null);
        await changed.Tell(honest, RoomServiceEvent.SendPlayerData, "Bo");
        // The courses stop at different steps of the beginning: after the confirmation, after the
        // player data, with one side ready, or with only the honest side's loot told.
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
            // Waiting does not help the changed game: its fleet and loot are told, the honest
            // one's are not, and 70 seconds of that silence are no defeat.
            await Pass(70, honest, changed);
            await changed.Depart();
        }
        else
        {
            await honest.Tell(changed, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            await changed.Tell(honest, RoomServiceEvent.SendFleetSetup, PlacedFleet.Text);
            await honest.Tell(changed, RoomServiceEvent.SendLoot, "[]");
            // Both fleets are placed, but the shooter's own loot has not been told, so this shot
            // does not begin the match.
            await changed.Shoot(honest, (9, 0));
        }
        await honest.Depart();
        // In each of the four courses the claim has to be answered with NoMatch, although the
        // honest player has left the room, too.
        Assert.Equal(Reason.NoMatch, (await changed.Finish(room, 1)).Reason);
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
        // The line just closes, with no Depart, so this is a loss of connection and not a
        // farewell, and she may still come back.
        lost.Guest.Line.Close();
        if (course == "closes his line, too")
        {
            stays.Guest.Line.Close();
            await Pass(15);
            Assert.True((await stays.Game.Open()).IsGood);
        }
        else
        {
            await Pass(15, stays);
            await stays.Guest.Until(static guest => guest.Seat.View?.Other is null);
        }
        if (course == "beats the computer")
        {
            // 15 and 24 make 39 seconds without her. That is long enough for his claim to count,
            // unlike the 15 after which the other courses go on.
            await Pass(24, stays);
            Assert.True((await stays.Finish(room, 1)).IsGood);
            Assert.Equal(stays.Id, stays.Bracket!.GetMatchGameStateData(1, 1)!.WinnerId);
            return;
        }
        // The claim gets a good answer, yet it decides nothing: she comes back after the 15
        // seconds, and the last check wants her as winner.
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
            // He turns her away and claims the win at once. The claim gets a good answer, but a
            // rejection is not her defeat, so the game stays open and can be played again.
            await stays.Tell(lost, RoomServiceEvent.SendReconnectRejection, "{}");
            Assert.True((await stays.Finish(room, 1)).IsGood);
            await lost.Depart();
            await stays.Depart();
            await lost.Meet(stays, room); // they play again
        }
        else
        {
            await stays.Guest.Until(static guest => guest.Seat.View?.Other is not null);
            // 15 and 33 make 48 seconds since her line fell, more than the 39 of the first course;
            // but she is in the room again, so his early claim must not win.
            await Pass(33, lost, stays);
            stays.Guest.Send(RoomServiceEvent.SendGameSnapshot, PlacedFleet.MatchWithTwoCounts(RuleType.Streak));
            var match = PlacedFleet.Match(RuleType.Streak);
            await stays.Tell(lost, RoomServiceEvent.SendGameSnapshot, match);
            Assert.Equal(match, lost.Guest.Heard[^1]);
            await lost.Tell(stays, RoomServiceEvent.SendGameSnapshotProceeded, "");
        }
        // The three courses that come here end alike: she hits all of PlacedFleet.All, so the room
        // itself knows who has lost, whatever he has claimed before.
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
        // Numbers go on with each entry: the two players came as 1 and 2, so her return is 3.
        await stays.Guest.Until(static guest => guest.News.Contains("entered 3"));
        // Three shots have fallen on each side, and each lie departs from that: the first marks
        // the whole fleet, a quarter of a tile beside, the second adds 12 marks to the 3 misses,
        // which makes 15, and the last has none.
        var lie = fleet switch
        {
            "is sunk between two tiles" => PlacedFleet.MarkedMatch(RuleType.OneShot, misses, PlacedFleet.All, beside: 0.25f),
            "is hit by more than can have been fired" => PlacedFleet.MarkedMatch(RuleType.OneShot, misses, PlacedFleet.Others[..12]),
            _ => PlacedFleet.MarkedMatch(RuleType.OneShot, [], []),
        };
        stays.Guest.Send(RoomServiceEvent.SendGameSnapshot, lie);
        // This snapshot tells the three misses and is let through. The lie was sent before it, so
        // once this one has come, the next check can tell that the lie was held back.
        await stays.Tell(returns, RoomServiceEvent.SendGameSnapshot, PlacedFleet.MarkedMatch(RuleType.OneShot, misses, [], givenAway: (9, 5)));
        Assert.DoesNotContain(lie, returns.Guest.Heard);
        await returns.Tell(stays, RoomServiceEvent.SendGameSnapshotProceeded, "");
        await returns.Shoot(stays, (9, 3));
        await stays.Shoot(returns, (9, 5)); // no shot in her game, which goes on waiting for one
        // She waits 70 seconds for a shot that her game does not know of, and then goes. That must
        // not count as giving up, since her claim has to win below.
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
            // One call breaks two rules: under OneShot a turn has a single shot, and under Salvo
            // the shots of a turn have to come together, as FireSalvo sends them.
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
                    // The honest shots go along x first and then y, so no tile comes twice: round
                    // 0 gives (0, 0) and round 13 gives (3, 1).
                    await honest.Shoot(changed, (round % 10, round / 10));
                    await changed.Shoot(honest, tile);
                }
                break;
            case "fires what no game can read":
                // The tiles are those of the whole fleet, and only the text x in the field i
                // spoils them; if the room took them for hits, the changed game could win.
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
                await Pass(15, changed);
                // While the honest line is down, the changed game leaves and enters as if nothing
                // had been played. The honest line opens again afterwards, but its player is not
                // back in the room, and the claim must not gain by that.
                await changed.Depart();
                Assert.True((await changed.Enter(room, isFirst: true)).IsGood);
                Assert.True((await honest.Game.Open()).IsGood);
                break;
            case "comes back late": // and goes when her turn has just gone on
                await changed.Shoot(honest, (9, 0));
                Assert.True((await changed.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
                await honest.Guest.Until(static guest => guest.Seat.View?.Other?.Number > 2);
                // The shot at (9, 0) was water and has ended the changed game's turn, so the
                // honest snapshot says that it is the teller's turn.
                await honest.Tell(changed, RoomServiceEvent.SendGameSnapshot, PlacedFleet.MatchInTurnOfTeller(rule));
                await Pass(48, changed, honest); // on a busy machine real seconds come on top, and after 58 nobody waits for him
                await changed.Tell(honest, RoomServiceEvent.SendGameSnapshotProceeded, "");
                await Pass(18, changed, honest);
                await changed.Depart();
                break;
            case "comes anew under the last salvo": // which has fallen in her game, and would be none for the room
                // The honest player fires all but the last six tiles in salvos of six, and is
                // answered with one shot each round, (9, 0), (9, 1) and so on. After this one more
                // salvo sinks the changed fleet.
                foreach (var (round, salvo) in PlacedFleet.All[..^6].Chunk(6).Index())
                {
                    await honest.FireSalvo(changed, salvo);
                    await changed.FireSalvo(honest, (9, round));
                }
                await changed.FireSalvo(honest, (9, 9));
                Assert.True((await changed.Guest.Enter(new JoinRoom("V 3.0", room.Name))).IsGood);
                // The second entry comes before this salvo, so it falls while the changed game is
                // on its way back, and the test does not wait for it to be heard there.
                honest.Guest.Send(RoomServiceEvent.SendShots, PlacedFleet.Salvo(PlacedFleet.All[^6..]));
                await Pass(6, changed, honest);
                honest.Guest.Send(RoomServiceEvent.SendGameSnapshot, PlacedFleet.EndedMatch);
                await Pass(50, changed, honest);
                await changed.Depart();
                break;
            case "never shoots" or "shoots beside the board":
                if (cheat != "never shoots")
                    await changed.Shoot(honest, (12, 0));
                // The shot at (12, 0) lies beside the board and helps as little as none, so both
                // courses let 70 seconds pass, after which the honest player may leave and still
                // win.
                await Pass(70, changed, honest);
                await honest.Depart();
                break;
            case "announces the end":
                // One tile is left out, so the fleet is not sunk, whatever is announced next.
                await changed.Shoot(honest, PlacedFleet.All[1..]);
                await changed.Tell(honest, RoomServiceEvent.SendDisconnectReason, 3L);
                await Pass(30, changed, honest);
                await honest.Depart();
                break;
        }
        await changed.Finish(room, 1);
        // Gives the claim time, so that one which only had to wait would count by now.
        await Pass(31, changed, honest);
        Assert.NotEqual(changed.Id, (await honest.Read(match))!.GetMatchGameStateData(1, 1)!.WinnerId);
        // For these seven courses it is enough that the changed game has not won. In the other
        // eight its conduct has cost it the game, and the honest claim has to win.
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
        // The first of the two has to open the room, so in this course the roles are exchanged and
        // the changed game is the first one.
        if (way == "never opens")
            (honest, changed) = (changed, honest);
        if (way is "comes and goes" or "enters twice")
        {
            // In each of the six rounds the changed game breaks off before a fleet is placed. The
            // honest player departs after it, so that the next round can begin from the entrance
            // again.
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
            // Ends as soon as the game is decided. The 150 rounds are only a bound: 900 seconds in
            // steps of 6, or 225 in steps of 1.5.
            for (var time = 0; time < 150 && (await honest.Read(match))!.GetMatchGameStateData(1, 1)!.IsActive(); time++)
            {
                // Whoever looks at the bracket has gone for the server when its clock runs faster than his signs come.
                Assert.True((await changed.Game.Call(new UpdateActivity(new Document("""{"onlineStatus":20}""")))).IsGood);
                if (way == "never comes")
                    await Pass(6, honest);
                else
                {
                    // The honest player is the second one here and can only join, so this is
                    // refused as long as nobody opens the room.
                    Assert.Equal(Reason.NoSuchRoom, (await honest.Guest.Enter(new JoinRoom("V 3.0", room.Name) { IsNew = true })).Reason);
                    Clock.Move(TimeSpan.FromSeconds(1.5));
                }
            }
        }
        else
        {
            await Sit();
            // The honest game goes only as far as it is let: without the other one's confirmation
            // it places no fleet.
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
            // The seconds from before the collection still count: 100 were too few for a winner,
            // and 205 in all are enough.
            await Pass(105, honest, changed);
            await honest.Guest.Until(guest => guest.Heard.Count > heard); // that the other one has given up
            Assert.True((await honest.Finish(room, 1)).IsGood);
        }
        // Read also renews Bracket, which the last check looks at, and which not every course has
        // fetched with Finish.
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
        // 13 times 18 make 234 seconds in which the changed game sat alone. Each single wait ends
        // with the honest player's coming, so their sum must not be held against him.
        for (var time = 0; time < 13; time++)
        {
            Assert.True((await changed.Enter(room, isFirst: true)).IsGood);
            // A sign from outside the room: the honest player is around and on his way, though not
            // in his seat yet.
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
}
