/*
 * Checks what reaches the player outside a match: server news, local tips, gifts, inbox messages
 * and the shared invitation. The tests drive static managers, so a restart of the process that
 * keeps the saves is how they tell stored state from what lives in memory. What the server sends
 * is handed over again after such a restart, before the result is read.
 */
namespace Quarvel.Corvane.Tests.Backend;

public sealed class NewsTests : GameTest
{
    public NewsTests() : base(showsContent: false) { }

    [Fact]
    public void News_of_the_server_comes_newest_first_and_stays_read()
    {
        Receive();
        Assert.Equal(["= News", "Twelve", "Seven"], Shown());
        Assert.Equal(2, News.UnreadCount);
        // Index 0 is the headline, so index 1 is "Twelve", the newest item.
        News.AddNewsSeen(News.GetNews()[1]);
        RestartProcess(saves: true);
        Receive();
        Assert.Equal((1, true), (News.UnreadCount, News.GetNews()[1].IsSeen));

        // One item is still unread here, so clearing the badges must raise the event once and
        // bring the count from 1 to 0.
        var changes = 0;
        News.On_UnreadNewsCountChanged += () => changes++;
        News.ClearBadges();
        Assert.Equal((1, 0), (changes, News.UnreadCount));
        RestartProcess(saves: true);
        Receive();
        Assert.Equal(0, News.UnreadCount);

        // Of the four entries two become news: number 13 has no content and the last one is no
        // object. Both are passed over without harm to their neighbours. The first entry also
        // shows that the English text is taken and not that of "xx".
        static void Receive() => News.SetOnlineNews(Json.AsList(Json.Read("""
            [
              {"data":{"id":7,"content":{"xx":{"hl":"?","desc":"?"},"en":{"hl":"Seven","desc":""}}}},
              {"data":{"id":12,"action":{"type":"openUrl","value":"u"},"content":{"en":{"hl":"Twelve","desc":"x"}}}},
              {"data":{"id":13}},
              "damaged"
            ]
            """)));
    }

    /// <summary>
    /// The second call within a start must not move on to the next tip, or the last action read
    /// would skip one. Four tips exist, so the fifth start finds no action and adds null.
    /// </summary>
    [Fact]
    public void Each_start_brings_one_tip_until_all_are_told()
    {
        List<string?> opened = [];
        for (var start = 0; start < 5; start++)
        {
            News.AutoNews.HandleCoreConceptsNews();
            News.AutoNews.HandleCoreConceptsNews();
            opened.Add(News.GetNews().LastOrDefault()?.Action?.Value);
            RestartProcess(saves: true);
        }
        Assert.Equal(
            ["InstructionsWindow:Blueprints", "InstructionsWindow:Honor", "InstructionsWindow:CustomRules", "InstructionsWindow", null],
            opened);
    }

    [Fact]
    public void Tips_stand_before_the_welcome()
    {
        News.AutoNews.CreateWelcomeNews();
        News.AutoNews.HandleCoreConceptsNews();
        // The tip is added after the welcome but shown before it, and priority -1 puts this item
        // last. Shown gives four lines while Count is 3, as the headline is not counted.
        News.AddLocalNews(new NewsItem(static () => "Last") { Priority = -1 });
        Assert.Equal("= Good to know", Shown()[0]);
        Assert.Equal(["Welcome aboard", "Last"], Shown()[2..]);
        Assert.Equal((3, 3), (News.Count, News.UnreadCount));
    }

    [Fact]
    public void A_gift_is_offered_until_it_is_claimed_and_only_to_a_game_that_knows_it()
    {
        // The version equal to the app's is enough for "b", the higher one holds "c" back, and a
        // gift with an empty id is not offered.
        List<Gift> gifts = [new("a"), new("b", Constants.AppVersion), new("c", "9.9.999"), new("")];
        Gifts.SetReceivedGifts(gifts);
        Assert.Equal(["a", "b"], Offered());
        Gifts.AddClaimedId("a");
        Assert.Equal(["b"], Offered());
        Assert.Equal(1, Gifts.UnclaimedCount);

        RestartProcess(saves: true);
        Gifts.SetReceivedGifts(gifts);
        Assert.Equal(["b"], Offered());
        Gifts.Reset();
        Assert.Empty(Offered());

        static IEnumerable<string> Offered() => Gifts.Unclaimed.Select(static gift => gift.Id);
    }

    [Fact]
    public void The_inbox_keeps_the_newest_message_of_each_sender()
    {
        List<int> heard = [];
        MessageServiceManager.On_NewMessagesReceived += messages => heard.Add(messages.Count);
        MessageServiceManager.OnMessagesReceived([Message("ida", 1), Message("bo", 2), Message("ida", 3)]);
        // A sender's newer message replaces the older one and moves to the end, while messages
        // without a sender are all kept. The event tells how many are kept, not how many came: 2
        // after the first three, then 4.
        MessageServiceManager.OnMessagesReceived([Message(null, 4), Message("bo", 5), Message(null, 6)]);
        Assert.Equal([3, 4, 5, 6], MessageServiceManager.GetMessages().Select(static message => (int)message["n"]!));
        Assert.Equal([2, 4], heard);

        static Record Message(string? sender, int number) =>
            sender is null ? new() { ["n"] = number } : new() { ["pid"] = sender, ["n"] = number };
    }

    [Fact]
    public void Who_shares_the_game_sends_its_address()
    {
        var sheet = new Ui.PlayedSheet();
        (Constants.BaseURL, Invitations.Sheet) = ("https://game.example", sheet);
        ShareManager.Share();
        Assert.EndsWith("\nhttps://game.example", Assert.Single(sheet.Sent).Message, StringComparison.Ordinal);
    }

    static List<string> Shown() => News.GetNews().ConvertAll(static item => item.IsHeadline ? "= " + item.Headline : item.Headline);
}
