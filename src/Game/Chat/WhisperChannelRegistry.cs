namespace Quarvel.Corvane.Chat;

/// <summary>With whom the player whispers, and what of his inbox he knows already. Stored for each account.</summary>
// Waits for the chat: whispers
public static class WhisperChannelRegistry
{
    public static string BuildChannelId(string localUserId, string otherUserId) => ChannelName.OfWhisper(localUserId, otherUserId);

    public static void StorePartnerData(string channelId, HumanPlayerData partnerData) { }
    public static HumanPlayerData? GetPartnerData(string channelId) => null;
    public static IReadOnlyCollection<string> GetAllPartnerChannelIds() => [];
    public static void RemovePartnerData(string channelId) { }

    /// <summary>Remembers what the inbox holds now, and returns what is new in it.</summary>
    public static IReadOnlyCollection<string> SyncInboxMessageIds(IReadOnlyList<string> currentInboxIds) => [];

    /// <summary>For the next account.</summary>
    public static void Forget() { }
}
