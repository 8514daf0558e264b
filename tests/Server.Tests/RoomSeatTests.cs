namespace Brinewake.Server.Tests;

public sealed class RoomSeatTests
{
    [Fact]
    public void Events_arrive_once_and_in_order_over_a_line_that_loses_and_doubles()
    {
        var relay = new BadRelay(seed: 7);
        using var one = new RoomSeat(relay.One);
        using var two = new RoomSeat(relay.Two);
        one.Enter(new CreateRoom("1", "room", new RoomOptions()), static answer => Assert.True(answer.IsGood));
        two.Enter(new JoinRoom("1", "room"), static answer => Assert.True(answer.IsGood));
        Assert.Equal(2, one.View!.Other!.Number);
        List<(int, object?)> heardByOne = [], heardByTwo = [];
        one.EventReceived += (code, content) => heardByOne.Add((code, content));
        two.EventReceived += (code, content) => heardByTwo.Add((code, content));
        for (var i = 0; i < 200; i++)
        {
            one.Send(i, $"\u0001{i}");
            two.Send(i, i % 2 == 0 ? i : null);
            relay.Beat();
        }
        for (var i = 0; i < 300; i++)
            relay.Beat();
        Assert.Equal(Enumerable.Range(0, 200).Select(static i => (i, (object?)$"\u0001{i}")), heardByTwo);
        Assert.Equal(Enumerable.Range(0, 200).Select(static i => (i, i % 2 == 0 ? (object?)(long)i : null)), heardByOne);
    }

    [Fact]
    public void Who_comes_again_hears_nothing_that_was_meant_for_his_last_visit()
    {
        var relay = new BadRelay(seed: 1) { IsCut = true };
        using var one = new RoomSeat(relay.One);
        using var two = new RoomSeat(relay.Two);
        one.Enter(new CreateRoom("1", "room", new RoomOptions()), static _ => { });
        two.Enter(new JoinRoom("1", "room"), static _ => { });
        one.Send(3, "old");
        two.Enter(new JoinRoom("1", "room"), static _ => { });
        List<object?> heard = [];
        two.EventReceived += (_, content) => heard.Add(content);
        relay.IsCut = false;
        one.Send(3, "new");
        for (var i = 0; i < 50; i++)
            relay.Beat();
        Assert.Equal(["new"], heard);
    }

    /// <summary>Thousands who said it each second would keep a server that is late from ever catching up.</summary>
    [Fact]
    public void What_nobody_confirms_is_said_again_more_and_more_seldom()
    {
        var relay = new BadRelay(seed: 1) { IsCut = true };
        using var one = new RoomSeat(relay.One);
        one.Enter(new CreateRoom("1", "room", new RoomOptions()), static _ => { });
        relay.Two.Call(JoinRoom.Name, "", static _ => { });
        one.Send(3, "Ahoy!");
        var said = new List<int>();
        for (var seconds = 0; seconds < 16; seconds++)
        {
            var before = relay.Said;
            relay.Beat();
            if (relay.Said - before > (seconds % 3 == 0 ? 1 : 0)) // besides the sign of life
                said.Add(seconds);
        }
        Assert.Equal([1, 3, 7, 11, 15], said);
    }

    /// <summary>The other game confirms nothing, and says again and again that it is back. What it was told would fill this player's line.</summary>
    [Fact]
    public void Nobody_is_made_to_say_all_of_it_without_end()
    {
        var relay = new BadRelay(seed: 1);
        using var one = new RoomSeat(relay.One);
        one.Enter(new CreateRoom("1", "room", new RoomOptions()), static _ => { });
        relay.Two.Call(JoinRoom.Name, "", static _ => { });
        const int events = 10;
        for (var i = 0; i < events; i++)
            one.Send(3, i);
        var heard = 0;
        relay.Two.Noticed += _ => heard++;
        for (var times = 0; times < 100; times++)
            relay.Two.Send(NoticeKind.Room, Forms.Write(new RoomMessage("room", one.View!.Other!.Visit, one.View.Self.Visit) { IsBack = true }));
        relay.Beat();
        relay.Beat();
        Assert.InRange(heard, 1, 10 * events);
    }
}
