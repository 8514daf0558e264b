namespace Brinewake.Server.Tests;

public class PresenceTests : ServerTest
{
    [Fact]
    public async Task One_sees_another_come_play_and_go()
    {
        var id = AnonymousId.New();
        var early = NewLine();
        await early.SignIn(id);
        var player = early.Line.ProfileId!;
        var ida = await Listener.Open(NewLine());
        var known = await ida.Call(new ListenToPresence(true, [player, "nobody"]));
        Assert.Equal($$"""{"user":{"id":"{{player}}"},"online":false}""", Assert.Single(known.Read<Known>().Presence).Text);

        var bo = await Listener.Open(NewLine(), id);
        await ida.Hear(1, Read);
        await bo.Call(new UpdateActivity(new Document("""{"onlineStatus": 6}""")));
        await ida.Hear(2, Read);
        await bo.DisposeAsync();
        bo = await Listener.Open(NewLine(), id); // so soon that nobody notices
        await bo.Call(new UpdateActivity(new Document("""{"onlineStatus": 2}""")));
        await ida.Hear(3, Read);
        await bo.DisposeAsync();
        Assert.Equal([(true, null), (true, 6), (true, 2), (false, (long?)null)], await ida.Hear(4, Read));
        Assert.Equal(Reason.DamagedRequest, (await ida.Call(new UpdateActivity(new Document("6")))).Reason);
    }

    [Fact]
    public async Task Who_looks_can_be_seen_too()
    {
        var ida = await Listener.Open(NewLine());
        var bo = await Listener.Open(NewLine());
        await bo.Call(new UpdateActivity(new Document("{}")));
        await ida.Call(new ListenToPresence(true, [bo.Id]));
        Assert.Equal((true, null), Assert.Single(await bo.Hear(1, Read)));
        await ida.Call(new UpdateActivity(new Document("""{"onlineStatus": 6}""")));
        Assert.Equal((true, 6), (await bo.Hear(2, Read))[1]);
    }

    internal static (bool, long?) Read(Record news) =>
        ((bool)news["online"]!, news.TryGetValue("activity", out var activity) && Json.AsRecord(activity).TryGetValue("onlineStatus", out var status)
            ? (long?)status : null);

    sealed record Known(Document[] Presence);
}
