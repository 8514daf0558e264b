namespace Brinewake.Rival.Tests;

/// <summary>Two real programs and a real server, on the clock of the wall.</summary>
public sealed class FriendMatchTrial : ProcessTrial
{
    /// <summary>Neither of them has stayed in the room, so each tells the other how the match stands.</summary>
    [Fact]
    public async Task Two_who_have_both_lost_the_server_find_back_into_their_match()
    {
        var server = await StartServer();
        var address = server.Address;
        using var ida = Start("ida", address);
        using var bo = Start("bo", address);
        RivalProcess[] both = [ida, bo];
        foreach (var rival in both)
            rival.Do("speed 1");
        ida.Do("create den");
        ida.Do("wait ProgressIndicatorWindow");
        bo.Do("enter den");
        ida.Do("wait GameRulePanel");
        ida.Do("tap OneShot");
        ida.Do("tap Continue");
        foreach (var rival in both)
        {
            rival.Do("wait FleetSetupPanel");
            rival.Do("tap RANDOM");
            rival.Do("tap START BATTLE");
        }
        ida.Do("wait Player1Turn");
        ida.Do("fire 3 4");
        bo.Do("wait Player2Turn");

        await server.DisposeAsync();
        foreach (var rival in both)
            rival.Do("wait TextWindow");
        await using var next = await StartServer(address);
        foreach (var rival in both)
            rival.Do("tap Reconnect");
        // Until the match stands again, his board takes no shots.
        var answer = "";
        for (var attempt = 0; attempt < 60 && answer != "ok"; attempt++)
            answer = bo.Ask("fire 5 6");
        Assert.Equal("ok", answer);
        ida.Do("wait Player1Turn");
        Assert.Equal(Shots(ida, "own"), Shots(bo, "enemy"));
        Assert.Equal(Shots(ida, "enemy"), Shots(bo, "own"));
    }

    /// <summary>Where somebody has shot; only the owner sees his ships.</summary>
    static string Shots(RivalProcess rival, string board) =>
        string.Concat(
            rival.Tell().GetProperty(board).EnumerateArray().SelectMany(static row => row.GetString()!)
            .Select(static tile => tile == 's' ? '.' : tile));
}
