using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>What people say in the lobby, and how the player answers.</summary>
public sealed class LobbyViewTests : GameTest
{
    const string Channel = ChannelName.Global;
    int said;

    public LobbyViewTests() => Begin();

    [Fact]
    public void A_channel_follows_what_is_said_until_the_player_reads_what_was_said_before()
    {
        var view = ChatChannelView.Make(Interface);
        view.ChannelId = Channel;
        Assert.NotNull(Find("Channel/Silence"));
        for (var i = 0; i < Conversation.MaxEntries; i++)
            Hear("bo", $"{i}");
        Step();
        Assert.NotNull(Find("Content/Row999"));
        var talk = Find<RowList>("Talk/Content");
        var read = talk.ShowRow(500);
        var place = PlaceOf(read);
        Hear("bo", "one too many");
        Step();
        Assert.Equal((1000, "1"), (view.GetEntries().Count, view.GetEntries()[0].Message));
        Assert.Equal(place, PlaceOf(read), 0.5f);

        Blacklist.AddUser("bo", "Bo");
        Hear("bo", "unheard");
        Hear("cy", "heard");
        Assert.Equal("heard", Assert.Single(view.GetEntries()).Message);
        view.RemoveEntry(view.GetEntries()[0]);
        Step();
        Assert.NotNull(Find("Channel/Silence"));
        Blacklist.RemoveUser("bo");
        Assert.Equal("one too many", view.GetEntries()[^1].Message);

        static float PlaceOf(SceneObject row) => row.Element!.Pose.ToWorld(default).Y;
    }

    [Fact]
    public void The_words_of_others_lead_to_a_menu_that_can_translate_them()
    {
        var menu = Kit.Column(Interface).Add(new PlayedMenu());
        ChatChannelView.Make(menu.Owner).ChannelId = Channel;
        Hear("ida", "mine");
        Hear("bo", "his");
        Step();
        Assert.Null(Find("Content/Row0").Get<Button>());
        Tap("Content/Row1");
        menu.Translate!();
        Tap("Content/Row1");
        Assert.Equal(["bo: his, False", "bo: his, True"], menu.Opened);
    }

    [Fact]
    public void What_nobody_can_hear_stays_in_the_line_and_the_line_keeps_the_keyboard()
    {
        var chat = ChatChannelController.Make(Interface);
        chat.Conversation = Conversations.Of(Channel);
        Step();
        Tap("Input/Words");
        Type("Ahoy <b>all</b>");
        Press(Key.Enter);
        Step();
        Assert.Equal(Texts.Of("Chat/Nobody can hear you right now."), Assert.Single(chat.ChannelView.GetEntries()).Message);
        Type(" unheard");
        Step(seconds: 3.1);
        Type("!");
        Assert.Equal("Ahoy <b>all</b>!", Find<TextField>("Input/Words").Text);
        chat.Conversation = Conversations.Of("another");
        Assert.Equal("", Find<TextField>("Input/Words").Text);
        chat.Conversation = Conversations.Of(Channel);
        Assert.Equal("Ahoy <b>all</b>!", Find<TextField>("Input/Words").Text);
    }

    [Fact]
    public void Words_that_reached_nobody_come_back_into_the_line()
    {
        var server = new PlayedServer();
        GameScenes.Connect(server);
        _ = SocialManager.Instance.BaasManager;
        server.Open(static _ => { });
        GlobalChatManager.Instance.Connect(null);
        var chat = ChatChannelController.Make(Interface);
        chat.Conversation = Conversations.Of(Channel);
        Step();
        Tap("Input/Words");
        Type("Ahoy");
        Press(Key.Enter);
        Step(seconds: 3.1);
        Type("still there?");
        server.Refuse(Reason.NoAnswer);
        Step(seconds: 0.1);
        Assert.Equal("Ahoy still there?", Find<TextField>("Input/Words").Text);
        Assert.Equal(Texts.Of("Chat/Nobody can hear you right now."), Assert.Single(chat.ChannelView.GetEntries()).Message);
        Assert.Null(WindowManager.CurrentWindow);
    }

    [Fact]
    public void A_translation_takes_the_place_of_the_words_and_gives_it_back()
    {
        using var service = new WebServer(new() { ["translate_a/single"] = """[[["Fire <i>now"]]]"""u8.ToArray() });
        Constants.TranslatorURL = service.Address.TrimEnd('/');
        var (view, panel) = (ChatChannelView.Make(Interface), new PlayedPanel());
        view.SetUserContextMenuHandleablePanel(panel);
        view.ChannelId = Channel;
        Hear("bo", "Feuer <i>jetzt");
        Step();
        Tap("Content/Row0");
        var words = Find<Label>("Row0/Words");
        panel.Translate!();
        StepUntil(() => words.Text != "Feuer <i>jetzt", 10, "a translation");
        Assert.Equal((true, $"{Markup.Escape("Fire <i>now")}\n<color=grey><i>(translated)</i></color>"), (words.IsRich, words.Text));
        panel.Translate();
        Assert.Equal((false, "Feuer <i>jetzt"), (words.IsRich, words.Text));
    }

    [Fact]
    public void A_closed_channel_counts_what_others_say_there()
    {
        var heading = TogglePublicChatButton.Make(Interface, "Chat/Everybody");
        var clicks = 0;
        heading.Init(Channel, () => clicks++);
        GlobalChatManager.IsReceivingGlobalChatHistory = true;
        Hear("bo", "before");
        GlobalChatManager.IsReceivingGlobalChatHistory = false;
        Hear("bo", "one");
        Hear("bo", "two");
        Assert.Equal(2, Find<BadgeChatMessage>("Everybody/Badge").Count);
        Tap("Everybody");
        Hear("bo", "three");
        Assert.Equal((1, true, 0), (clicks, heading.IsOn, Find<BadgeChatMessage>("Everybody/Badge").Count));
    }

    [Fact]
    public void A_challenge_that_was_answered_elsewhere_needs_no_answer_here()
    {
        var bo = new HumanPlayerData { Id = "bo", Name = "Bo" };
        var challenge = new ChatMessage { ChatMessageType = ChatMessageType.ChallengeInvitation, PlayerData = bo };
        WhisperView.Make(Interface).OpenChannelToUser(bo, selectChannel: true);
        Conversations.ProcessWhisperMessage(challenge);
        GlobalChatManager.Instance.AddReceivedChallenge(challenge);
        Step();
        Assert.NotNull(Find("Row0/Challenge"));
        GlobalChatManager.Instance.RemoveReceivedMessage("bo");
        Assert.Empty(Conversations.FindWith("bo")!.Entries);
    }

    /// <summary>The server brings the last twenty words of each conversation again.</summary>
    [Fact]
    public void Only_new_whispers_count_also_after_a_restart()
    {
        var view = WhisperView.Make(Interface);
        for (var i = 0; i < 3; i++)
            Whisper("bo", "old");
        Assert.Equal(3, WhisperView.GetBadgesCount());
        Step();
        Tap("Content/bo");
        Assert.Equal((0, "bo"), (WhisperView.GetBadgesCount(), view.GetActiveUserId()));

        RestartProcess(saves: true);
        Begin();
        view = WhisperView.Make(Interface);
        said = 0;
        for (var i = 0; i < 3; i++)
            Whisper("bo", "old");
        Whisper("bo", "new");
        Whisper("cy", "hello");
        Assert.Equal(2, WhisperView.GetBadgesCount());
        Blacklist.AddUser("cy", "Cy");
        Assert.Equal(1, WhisperView.GetBadgesCount());
        Step();
        Tap("Content/bo");
        Step();
        Tap("bo/Delete");
        Assert.Equal((false, null), (view.IsVisible, view.GetActiveUserId()));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(1, true)]
    public void The_cover_opens_the_chat_to_whoever_has_the_rank(int rank, bool opens)
    {
        EnterLobbyCover.UnlockChatRank = rank;
        var isIn = false;
        EnterLobbyCoverView.Make(Interface).Init(() => isIn = true);
        Step();
        Assert.Equal(!opens, Find("Content/Opening").Active);
        if (opens)
            Tap("Ending/Join in");
        else
        {
            Assert.Contains(RuleSetSettings.GetLocalizedRankTitle(rank), Find<Label>("Opening/Disclaimer").Text, StringComparison.Ordinal);
            Assert.False(Host.Scenes.FindAll<NormalButton>().Exists(static button => button.Owner.Name == "Join in"));
        }
        Assert.Equal((opens, opens), (isIn, EnterLobbyCover.HasCoverUnlocked));
    }

    sealed class PlayedMenu : Component, IUserContextMenuHandleable
    {
        public List<string> Opened { get; } = [];
        public Action? Translate { get; private set; }

        public void SetUserMenuContextOnTranslateCallback(Action callback) => Translate = callback;

        public void OnButtonOpenUserMenuFromChatChannelView(HumanPlayerData player, SceneObject source, bool isTranslated, ChatMessage message) =>
            Opened.Add($"{player.Id}: {message.Message}, {isTranslated}");
    }

    static void Begin()
    {
        BAASManager.RegisteredBAASId = "ida";
        _ = GlobalChatManager.Instance;
    }

    void Hear(string speaker, string text, string channel = Channel) => GlobalChatManager.RaiseEventPublicChatMessageReceived(channel, new ChatMessage
    {
        ChatMessageType = ChatMessageType.TextMessage, Message = text, MessageId = $"{said}", Timestamp = new DateTime(2030, 1, 1).AddSeconds(said++),
        PlayerData = new HumanPlayerData { Id = speaker, Name = speaker },
    });

    void Whisper(string speaker, string text) => Hear(speaker, text, ChannelName.OfWhisper("ida", speaker));

    sealed class PlayedPanel : IUserContextMenuHandleable
    {
        public Action? Translate { get; private set; }

        public void SetUserMenuContextOnTranslateCallback(Action callback) => Translate = callback;
        public void OnButtonOpenUserMenuFromChatChannelView(HumanPlayerData player, SceneObject source, bool isTranslated, ChatMessage message) { }
    }
}
