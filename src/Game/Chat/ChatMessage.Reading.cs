namespace Quarvel.Corvane.Chat;

/// <summary>What of a message people read.</summary>
public sealed partial class ChatMessage
{
    /// <summary>Ready phrases in the player's language; an emoji is told by what it shows.</summary>
    public string Words => ChatMessageType switch
    {
        ChatMessageType.SystemNotificationMutedByOpponent => Texts.Of("Chat/muted by opponent"),
        ChatMessageType.SystemNotificationUnmutedByOpponent => Texts.Of("Chat/unmuted by opponent"),
        ChatMessageType.PredefinedMessage => Texts.Of("Chat/" + Message),
        ChatMessageType.Emoji or ChatMessageType.AnimatedEmoji => $"({Emojis.Describe(Message ?? "")})",
        ChatMessageType.ChallengeInvitation => Texts.Of("System/{name} wants to play with you.", ("name", new RichText(PlayerData?.Name ?? ""))),
        _ => Message ?? "",
    };

    /// <summary>The same without the bad words that the player does not want to read.</summary>
    public string FilteredWords => IsWords ? ChatClient.Filter(Words, PlayerData?.LanguageCode) : Words;

    /// <summary>What a stranger has typed, as the views show it.</summary>
    public Translation Translation => field ??= new(FilteredWords);
}
