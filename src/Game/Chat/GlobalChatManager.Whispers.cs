namespace Quarvel.Corvane.Chat;

/// <summary>
/// Two players talk alone, in a channel of their own (<see cref="WhisperChannelRegistry"/>). A private message opens it for the other one.
/// </summary>
// Waits for the chat: whispers
public sealed partial class GlobalChatManager
{
    public void SendWhisperMessage(string targetUserId, HumanPlayerData targetData, ChatMessage chatMessage) { }

    /// <summary>Raises <see cref="OnWhisperPartnerRestored"/> with each player with whom this one has whispered.</summary>
    public void RestoreWhisperChannels()
    {
        var partners = WhisperChannelRegistry.GetAllPartnerChannelIds().Select(WhisperChannelRegistry.GetPartnerData);
        foreach (var partner in partners.OfType<HumanPlayerData>())
            OnWhisperPartnerRestored?.Invoke(partner);
    }

    public void UnsubscribeFromWhisperChannels() { }

    /// <summary>A whisper, or the answer that the other one can't take it.</summary>
    public static void HandleEventWhisperChatMessageReceived(string senderId, ChatMessage message)
    {
        if (message.ChatMessageType == ChatMessageType.SystemNotificationUserIsBusy)
            Instance.End(senderId, "Social/Your opponent seems to be busy.", isBusy: true);
        OnWhisperChatMessageReceived?.Invoke(senderId, message);
    }
}
