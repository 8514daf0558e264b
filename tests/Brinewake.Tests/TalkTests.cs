/*
 * Checks what passes between two players and their server: posts in a channel, the limit for fast
 * writers, the inbox, presence and the server's own messages. Both games run in one test on one
 * clock, and In says in which of them something is done. Where the order of news matters,
 * callbacks write into one list, and the test steps until the list has grown before it causes the
 * next event. Handlers are taken off in the same game in which they were put on.
 */
using Brinewake.Line;
using Brinewake.Server.Messages;
using Quarvel.Corvane;
using Quarvel.Corvane.Chat;

namespace Brinewake.Tests;

public sealed class TalkTests : TwoPlayerTest
{
    [Fact]
    public void What_one_player_posts_reaches_the_other_and_whoever_comes_later()
    {
        List<string> heard = [];
        In(Bo, () =>
        {
            BackendRTTManager.OnChatReceived += Hear;
            // Bo has to be in the channel before Ida posts, or he might miss her words; the
            // "entered" in the list is the sign to go on.
            BAASManager.Instance.EnterChannel(ChannelName.Global, 20, _ => heard.Add("entered"), Fail);
            StepUntil(() => heard.Count == 1, 10, "Bo hears the channel");
        });
        In(Ida, () => BAASManager.Instance.PostToChannel(ChannelName.Global, Write("Ahoy"), static () => { }, Fail));
        In(Bo, () =>
        {
            StepUntil(() => heard.Count == 2, 10, "Bo hears Ida");
            BackendRTTManager.OnChatReceived -= Hear;
        });
        In(Ida, () =>
        {
            // Ida gets the post from the channel's history and not from the event, so the last
            // entry of the list is her text without a sender before it.
            BAASManager.Instance.EnterChannel(ChannelName.Global, 20, posts => heard.Add(Read(posts[^1])), Fail);
            StepUntil(() => heard.Count == 3, 10, "Ida reads what was said");
        });
        var ida = Of(Ida, static () => BAASManager.Instance.Account.BaasId);
        Assert.Equal(["entered", $"{ida}: Ahoy", "Ahoy"], heard);

        void Hear(ChannelPost post) => heard.Add($"{post.From.Id}: {Read(post)}");
    }

    [Fact]
    public void Who_writes_too_fast_reads_so_at_once()
    {
        List<string?> notices = [];
        In(Ida, () =>
        {
            GlobalChatManager.OnSystemNotificationReceived += Hear;
            GlobalChatManager.Instance.Connect(null);
            // Counts from 0 up to and including the limit, which makes one post more than is
            // allowed. The comparison below also demands that a single notice comes of it.
            for (var post = 0; post <= ChatPace.MostPosts; post++)
                GlobalChatManager.Instance.SendPublicChatMessage(ChannelName.Global, new ChatMessage(Write("Ahoy")));
            StepUntil(() => notices.Count > 0, 10, "Ida reads that she writes too fast");
            GlobalChatManager.OnSystemNotificationReceived -= Hear;
            Assert.Equal([Texts.Of("System/Too much said at once.")], notices);
        });

        void Hear(ChatMessage notice) => notices.Add(notice.Message);
    }

    /// <summary>He finds those of friends who wrote while he was away, too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_invitation_stands_in_the_inbox_and_talk_does_not(bool isThere)
    {
        var bo = Of(Bo, static () => BAASManager.Instance.Account.BaasId!);
        // Ends Bo's program and connects his line again without starting the program, so both
        // texts reach the server while he is away. StartProgram follows only after the server has
        // them.
        if (!isThere)
            In(Bo, () => RestartProcess());
        var ida = Of(Ida, static () => BAASManager.Instance.Account.BaasId!);
        // The invitation names somebody else as its "pid". Bo must still find Ida's id there, so
        // the sender known to the server counts and not what the text claims.
        string[] texts = ["Ahoy", """{"key":"invitation","dsplnm":"Ida","pid":"somebody else"}"""];
        var said = Task.WhenAll(texts.Select(text => Get<IGrainFactory>().GetGrain<IInbox>(bo).Say(ida, text, text)));
        In(Ida, () => StepUntil(() => said.IsCompletedSuccessfully, 10, "the server has both"));
        In(Bo, () =>
        {
            if (!isThere)
                StartProgram();
            StepUntil(static () => MessageServiceManager.GetMessages().Count > 0, 20, "Bo has a message");
            // Plain talk that wrongly came into the inbox might come a little after the
            // invitation, so it gets another second before the count is taken.
            Step(1.0);
            Assert.Equal(ida, Assert.Single(MessageServiceManager.GetMessages())["pid"]);
        });
    }

    [Fact]
    public void Each_hears_what_the_other_does_and_what_the_server_says()
    {
        List<string> heard = [];
        var (ida, bo) = (Of(Ida, static () => BAASManager.Instance.Account.BaasId!), Of(Bo, static () => BAASManager.Instance.Account.BaasId!));
        In(Bo, () =>
        {
            BackendRTTManager.OnPresenceReceived += HearPresence;
            BackendRTTManager.OnServerMessageReceived += HearServer;
            // Ida changes her activity only after this answer, since news sent before Bo listens
            // could pass him by.
            LineOf(Bo).Call(new ListenToPresence(false, [ida]), _ => heard.Add("listens"));
            StepUntil(() => heard.Count == 1, 10, "Bo listens");
        });
        LineOf(Ida).Call(new UpdateActivity(new Document("""{"onlineStatus":6}""")), static _ => { });
        In(Bo, () => StepUntil(() => heard.Count == 2, 10, "Bo hears what Ida does"));
        // A message with no sender has to arrive through the server's event and not as something a
        // player did. Nobody awaits the call; the third entry in the list shows that it got
        // through.
        _ = Get<IGrainFactory>().GetGrain<IInbox>(bo).Say(null, "m1", "Your prize");
        In(Bo, () =>
        {
            StepUntil(() => heard.Count == 3, 10, "Bo hears the server");
            BackendRTTManager.OnPresenceReceived -= HearPresence;
            BackendRTTManager.OnServerMessageReceived -= HearServer;
        });
        Assert.Equal(["listens", $"{ida} True {{\"onlineStatus\":6}}", "Your prize"], heard);

        void HearPresence(PresenceNews news) => heard.Add($"{news.From.Id} {news.Online} {news.Activity?.Text}");
        void HearServer(PrivateMessage message) => heard.Add(message.Content.Text);
    }

    static string Write(string words) => new ChatRecord { ChatMessageType = ChatMessageType.TextMessage, Message = words }.ToJSON();

    static string Read(ChannelPost post)
    {
        var read = new ChatRecord();
        read.FromJSON(post.Content.Text);
        return read.Message!;
    }

    /// <summary>
    /// Joins the words of all keys and drops the keys: "a" with "x" and "y", and "b" with "z", fail
    /// the test with "x y z".
    /// </summary>
    static void Fail(Dictionary<string, List<string>> error) => Assert.Fail(string.Join(' ', error.Values.SelectMany(static words => words)));
}
