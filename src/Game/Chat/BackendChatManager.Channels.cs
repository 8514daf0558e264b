namespace Quarvel.Corvane.Chat;

/// <summary>Which channels the player hears.</summary>
// Waits for the chat: channels. Whoever asks to enter one is answered that there is none.
public sealed partial class BackendChatManager
{
    public bool NeedsToSubscribeToGlobalChannels => true;
    public bool NeedsToSubscribeToEliminationMatchChannels => true;
    public bool HasReceivedStoredWhisperMessagesFromServer => false;

    public void SubscribeToGlobalChannels(Action<string?, string?> responseCallback) => responseCallback(null, null);
    public void UnsubscribeFromGlobalChannels() { }
    public void CancelGlobalChannelsUnsubscriptions() { }

    // Waits for tournaments, too: their lobby's channel, and a match that is still open
    public void SubscribeToEliminationMatchChannelsAndCheckForOpenMatches(Action onComplete) => onComplete();
    public void UnsubscribeFromEliminationMatchChannels() { }
    public void CancelEliminationMatchUnsubscriptions() { }

    public void SubscribeToChannel(string channel) { }
    public void SubscribeToChannels(IReadOnlyList<string> channels) { }
    public void UnsubscribeChannel(string channel) { }

    /// <summary>A match begins: its player has left the lobbies.</summary>
    public void OnStartGame() { }

    void ForgetChannels() { }
}
