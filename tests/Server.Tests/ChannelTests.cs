namespace Brinewake.Server.Tests;

public class ChannelTests : ServerTest
{
    static readonly string den = ChannelName.Of("den");

    [Fact]
    public async Task Who_joins_finds_the_last_posts_and_hears_the_next()
    {
        var ida = await Listener.Open(NewLine());
        var bo = await Listener.Open(NewLine());
        string[] texts = ["""{"a":"<ü⚓>\/\ud83d\u0000"}""", "⛵🚢\t\u0001", "3", "4"];
        await ida.Call(new PostToChannel(den, texts[0]));
        await ida.Call(new PostToChannel(den, texts[1]));
        Assert.Equal(texts[1..2], await Read(bo, history: 1));
        await bo.Call(new PostToChannel(den, texts[2]));
        await ida.Call("channel/post", new PostToChannel(den, texts[3]), "same");
        await ida.Call("channel/post", new PostToChannel(den, texts[3]), "same");
        Assert.Equal(texts[2..], await bo.Hear(2, Listener.Text));
        Assert.Equal([bo.Id, ida.Id], await bo.Hear(2, Author));
        Assert.Equal(texts, await Read(ida));

        await bo.Call(new DisconnectChannel(den));
        await ida.Call(new PostToChannel(den, "5"));
        Assert.Equal(["5"], await ida.Hear(1, Listener.Text));
        Assert.Equal(2, (await bo.Hear(2, Listener.Text)).Length);
    }

    [Fact]
    public async Task Only_the_author_and_developers_delete_a_post()
    {
        var ida = await Listener.Open(NewLine());
        var bo = await Listener.Open(NewLine());
        foreach (var text in new[] { "1", "2", "3" })
            await ida.Call(new PostToChannel(den, text));
        var posts = (await ida.Call(new ConnectChannel(den, 20))).Read<ChannelHistory>().Messages
            .Select(static post => new { channelId = den, messageId = (string)Json.AsRecord(Json.Read(post.Text))["msgId"]! }).ToArray();
        Assert.Equal(403, (await bo.Call("DeleteChatMessage", posts[0])).Status);
        Assert.True((await ida.Call("DeleteChatMessage", posts[0])).IsGood);
        await bo.Call("trial/Give", new { statistics = new { userRole = 1 } });
        Assert.True((await bo.Call("DeleteChatMessage", posts[2])).IsGood);
        Assert.Equal(["2"], await Read(bo));
        await ida.Call(new PostToChannel(den, "4"));
        Assert.Equal(["4"], await bo.Hear(1, Listener.Text));
    }

    [Fact]
    public async Task Two_who_whisper_are_alone()
    {
        var ida = await Listener.Open(NewLine());
        var bo = await Listener.Open(NewLine());
        var spy = await Listener.Open(NewLine());
        var whisper = ChannelName.OfWhisper(ida.Id, bo.Id);
        await bo.Call(new ConnectChannel(whisper, 20));
        Assert.True((await ida.Call(new PostToChannel(whisper, "psst"))).IsGood);
        Assert.Equal(["psst"], await bo.Hear(1, Listener.Text));
        foreach (var name in new[] { whisper, $"{whisper}_{spy.Id}", "den", den + "ü", den + new string('x', ChannelName.Longest) })
            Assert.Equal(Reason.DamagedRequest, (await spy.Call(new ConnectChannel(name, 20))).Reason);
        Assert.Equal(Reason.DamagedRequest, (await spy.Call(new PostToChannel(whisper, "boo"))).Reason);
        Assert.Equal(Reason.DamagedRequest, (await spy.Call(new PostToChannel(den, new string('x', 20_000)))).Reason);
    }

    [Fact]
    public async Task Everybody_hears_all_and_those_of_his_language()
    {
        var ida = await Listener.Open(NewLine());
        var answer = await ida.Call("SubscribeToChannels", new { languageCode = "EN" });
        var channels = answer.Read<Subscribed>();
        Assert.Equal(ChannelName.Global, channels.GlobalChannelId);
        var other = await Listener.Open(NewLine());
        await other.Call(new PostToChannel(channels.GlobalChannelId, "all"));
        await other.Call(new PostToChannel(channels.LanguageChannelId, "some"));
        Assert.Equal(["all", "some"], (await ida.Hear(2, Listener.Text)).Order());
        await ida.Call("UnsubscribeFromChannels", new { channels = new[] { channels.GlobalChannelId } });
        await other.Call(new PostToChannel(channels.GlobalChannelId, "none"));
        await other.Call(new PostToChannel(channels.LanguageChannelId, "more"));
        Assert.Equal("more", (await ida.Hear(3, Listener.Text))[2]);
    }

    static async Task<string[]> Read(Listener listener, int history = 20) =>
        [.. (await listener.Call(new ConnectChannel(den, history))).Read<ChannelHistory>().Messages
            .Select(static post => Listener.Text(Json.AsRecord(Json.Read(post.Text))))];

    static string Author(Record post) => (string)Json.AsRecord(post["from"])["id"]!;

    sealed record Subscribed(string GlobalChannelId, string LanguageChannelId);
}
