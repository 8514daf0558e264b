namespace Quarvel.Corvane;

public static class ChatOption
{
    extension(Options.GameOptions)
    {
        /// <summary>Moderation closes the chat everywhere, a poor standing only in quick matches.</summary>
        public static ChatType ChatType
        {
            get => Honor.IsChatClosedByModeration
                || (Honor.IsChatDisabled && GameSetup.IsAvailable && GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch)
                ? ChatType.NoChat
                : Options.GameOptions.ChosenChatType;
            set => Options.GameOptions.ChosenChatType = value;
        }
    }
}
