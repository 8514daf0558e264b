namespace Quarvel.Corvane.Chat;

/// <summary>What the player may say to his opponent now, and the term of what stands where he would type.</summary>
public readonly record struct ChatPermission(ChatType Type, string Hint)
{
    /// <summary>The stricter of both players' wishes holds. While they do not know each other, only phrases go between them.</summary>
    public static ChatPermission Now
    {
        get
        {
            if (ChatClient.Instance is not { } chat || !GameSetup.IsAvailable)
                return new(ChatType.NoChat, "Windows/disabled");
            var setup = GameSetup.Instance;
            var isFake = ChatClient.ChatIsFakeChat && ChatClient.IsGameTypeValidForFakeChat(setup.GameType);
            var own = isFake ? Options.GameOptions.ChatType : WishOf(setup.MyPlayerData);
            var other = chat.IsMutedByOpponent ? ChatType.NoChat : WishOf(setup.OpponentPlayerData);
            if (chat.HasMutedOpponent)
                own = ChatType.NoChat;
            var type = Stricter(own, other);
            if (!RadioSilenceManager.IsChatEnabled)
                return new(Stricter(type, ChatType.PredefinedOnly), "Radio Silence");
            return new(type, (own, other) switch
            {
                (not ChatType.FreeChat, _) => "Windows/disabled",
                (_, not ChatType.FreeChat) => "Windows/Chat disabled by opponent",
                _ => "Windows/Type here",
            });
        }
    }

    static ChatType WishOf(PlayerData? player) => player is HumanPlayerData human ? human.ChatType : ChatType.NoChat;
    static ChatType Stricter(ChatType one, ChatType other) => (ChatType)Math.Max((int)one, (int)other);
}
