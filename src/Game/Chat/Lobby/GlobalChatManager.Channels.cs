namespace Quarvel.Corvane.Chat;

/// <summary>Channels, and words to one or to many. Before <see cref="Connect"/> nobody hears the player.</summary>
public sealed partial class GlobalChatManager
{
    public bool NeedsToSubscribeToGlobalChannels => subManager is { NeedsToSubscribeToGlobalChannels: true };
    public bool NeedsToSubscribeToEliminationMatchChannels => subManager is { NeedsToSubscribeToEliminationMatchChannels: true };
    public bool HasReceivedWhisperMessagesFromServer => subManager is { HasReceivedStoredWhisperMessagesFromServer: true };

    /// <summary>Calls back with the names of the channel for all and of that for the player's language; none where there is none.</summary>
    public void SubscribeToGlobalChannels(Action<string?, string?> responseCallback) => subManager?.SubscribeToGlobalChannels(responseCallback);

    /// <summary>After a while, so that who comes back soon has missed nothing.</summary>
    public void UnsubscribeFromGlobalChannels() => subManager?.UnsubscribeFromGlobalChannels();
    public void CancelUnsubscriptions() => subManager?.CancelGlobalChannelsUnsubscriptions();

    public void SubscribeToEliminationMatchChannelsAndCheckForOpenMatches(Action onComplete) =>
        subManager?.SubscribeToEliminationMatchChannelsAndCheckForOpenMatches(onComplete);
    public void UnsubscribeFromEliminationMatchChannels() => subManager?.UnsubscribeFromEliminationMatchChannels();
    public void CancelEliminationMatchUnsubscriptions() => subManager?.CancelEliminationMatchUnsubscriptions();

    public void SubscribeToChannel(string channel) => subManager?.SubscribeToChannel(channel);
    public void SubscribeToChannels(IReadOnlyList<string> channels) => subManager?.SubscribeToChannels(channels);
    public void UnsubscribeChannel(string channel) => subManager?.UnsubscribeChannel(channel);

    public void SendPublicChatMessage(string? channelId, ChatMessage chatMessage) => subManager?.SendPublicChatMessage(channelId, chatMessage);
    public void SendPrivateChatMessage(string? targetUserId, ChatMessage chatMessage) =>
        subManager?.SendPrivateChatMessage(targetUserId, chatMessage);

    /// <summary>Whether it is on its way.</summary>
    public bool SendPrivateChatMessage(IReadOnlyList<string> targetUserIds, ChatMessage chatMessage) =>
        subManager?.SendPrivateChatMessage(targetUserIds, chatMessage) == true;

    /// <summary>A notice that each reads in his own language.</summary>
    public void SendChannelNotification(string channelId, Record localizedMessageData) =>
        SendPublicChatMessage(channelId, ChatMessage.CreateChannelNotification(localizedMessageData));
    public void SendChannelInformation(string channelId, ChatMessage chatMessage) => SendPublicChatMessage(channelId, chatMessage);
}
