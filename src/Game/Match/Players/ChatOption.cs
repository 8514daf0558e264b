namespace Quarvel.Corvane;

public static class ChatOption
{
    extension(Options.GameOptions)
    {
        /// <summary>Moderation closes the chat everywhere, a poor standing only in quick matches.</summary>
        public static ChatType ChatType
        {
            get => ChatModeration.IsChatClosed
                || (Honor.IsChatDisabled && GameSetup.IsAvailable && GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch)
                ? ChatType.NoChat
                : Options.GameOptions.ChosenChatType;
            set => Options.GameOptions.ChosenChatType = value;
        }

        /// <summary>What the opponent hears of it: nobody expects an answer from a player whose words reach nobody.</summary>
        public static ChatType ToldChatType =>
            ChatModeration.IsChatFake && CanBeFakeIn(GameSetup.IsAvailable ? GameSetup.Instance.GameType : GameType.None)
                ? ChatType.NoChat
                : Options.GameOptions.ChatType;
    }

    /// <summary>Friends and people in one room would notice at once.</summary>
    public static bool CanBeFakeIn(GameType type) => !type.IsNearby && type != GameType.MultiPlayerPlayWithFriends;
}
