namespace Brinewake.Gallery.Halls;

/// <summary>The views of which the lobby is made, each by itself.</summary>
public sealed class Lobby : EmptyHall
{
    internal const string Own = "guest";
    static readonly string aside = ChannelName.OfLanguage("ru");

    internal override IEnumerator<Wait> Enter()
    {
        BAASManager.RegisteredBAASId = Own;
        _ = GlobalChatManager.Instance;
        Conversations.Forget();
        return base.Enter();
    }

    public void Channels()
    {
        Chat();
        Open(ChannelName.Global);
        Say(Conversations.Of(aside), "Щука", "Всем привет!", 2);
    }

    internal static void Chat() => Talk(Conversations.Of(ChannelName.Global));

    internal static void Talk(Conversation all)
    {
        Say(all, "Marisol", "Anyone for a classic match with keep distance?", 65);
        Say(all, "Kapitän Nemo", "Later. I have to win back my honour from Old Salt first, he sank me in forty shots.", 64);
        Say(all, null, "I'm in!", 64);
        Say(all, "Marisol", "Good. I challenge you.", 63);
        all.Add(new ChatMessage { ChatMessageType = ChatMessageType.SystemNotification, Message = Texts.Of("Chat/{name} is busy right now.", ("name", "Marisol")) });
        Say(all, "Admiral Vale", "Welcome aboard to everybody who is new here.", 62, role: 1);
        Say(all, "Old Salt", "Forty-one.", 60);
    }

    public void SilentChannel() => Open(ChannelName.Global);

    public void Whispers() => WhisperView.Make(Kit.Screen(Wall, "Windows/Chat")).SelectEntry(Whisper());

    /// <summary>Returns the conversation that shows most.</summary>
    internal static Conversation Whisper()
    {
        foreach (var (name, face) in new[] { ("Marisol", 12), ("Old Salt", 31), ("Bosun Pip", 44), ("Щука", 21) })
            Conversations.With(Player(name, face));
        var chosen = Conversations.FindWith("Marisol")!;
        Say(chosen, "Marisol", "Was that your carrier?", 5);
        Say(chosen, null, "I'll never tell.", 4);
        chosen.Add(new ChatMessage { ChatMessageType = ChatMessageType.ChallengeInvitation, PlayerData = Player("Marisol", 12) });
        Say(Conversations.FindWith("Old Salt")!, "Old Salt", "Rematch?", 3);
        return chosen;
    }

    public void NoWhispers() => WhisperView.Make(Kit.Screen(Wall, "Windows/Chat"));

    public void LobbyCover()
    {
        EnterLobbyCover.UnlockChatRank = Profile.GetRank();
        EnterLobbyCoverView.Make(Kit.Screen(Wall, "Windows/Chat")).Init(static () => { });
    }

    static void Open(string channel)
    {
        var screen = Kit.Screen(Wall, "Windows/Chat");
        var headings = Kit.Row(screen, "Headings", spacing: 0);
        var all = TogglePublicChatButton.Make(headings, "Chat/Everybody");
        var whispers = TogglePublicChatButton.Make(headings, "Chat/Whispers");
        var chat = ChatChannelController.Make(screen);
        all.Init(ChannelName.Global, () => Turn(all, whispers, ChannelName.Global));
        whispers.Init(aside, () => Turn(whispers, all, aside));
        Turn(all, whispers, channel);

        void Turn(TogglePublicChatButton on, TogglePublicChatButton off, string shown)
        {
            (on.IsOn, off.IsOn) = (true, false);
            chat.Conversation = Conversations.Of(shown);
        }
    }

    internal static void Say(Conversation conversation, string? name, string text, int minutesAgo, int role = 0) => conversation.Add(new ChatMessage
    {
        ChatMessageType = ChatMessageType.TextMessage, Message = text,
        PlayerData = new HumanPlayerData { Id = name ?? Own, Name = name ?? "Guest", UserRole = role },
        Timestamp = Host.Current.Clock.Now.LocalDateTime.AddMinutes(-minutesAgo),
    });

    static HumanPlayerData Player(string name, int face) => new()
    {
        Id = name, Name = name, Avatar = new Avatar(AvatarType.PortraitPerson_1 + face),
    };
}
