namespace Quarvel.Corvane.Chat;

/// <summary>With whom the player whispers, and what of his inbox he knows already. It is stored, but not which of the channels he hears.</summary>
public static class WhisperChannelRegistry
{
    const string PlayerPrefsKey = "WhisperChannels_v1";
    static Stored? known;

    /// <summary>Set while what comes was said before, so that nobody waits for an answer.</summary>
    public static bool IsProcessingInbox { get; set; }

    static Stored Known
    {
        get
        {
            if (known is null)
                LoadFromStore();
            return known!;
        }
    }

    public static string BuildChannelId(string localUserId, string otherUserId) => ChannelName.OfWhisper(localUserId, otherUserId);

    public static bool IsSubscribed(string channelId) => Known.Heard.Contains(channelId);
    public static void MarkSubscribed(string channelId) => Known.Heard.Add(channelId);
    public static void MarkUnsubscribed(string channelId) => Known.Heard.Remove(channelId);
    public static IReadOnlyCollection<string> GetAllSubscribedChannelIds() => [.. Known.Heard];

    /// <summary>The player hears none of them any more.</summary>
    public static void Reset() => Known.Heard.Clear();

    /// <summary>Who comes last is whom the player has talked to last.</summary>
    public static void StorePartnerData(string channelId, HumanPlayerData partnerData)
    {
        Known.Partners.Remove(channelId);
        Known.Partners[channelId] = partnerData;
        SaveToStore();
    }

    public static HumanPlayerData? GetPartnerData(string channelId) => Known.Partners.GetValueOrDefault(channelId);
    public static IReadOnlyCollection<string> GetAllPartnerChannelIds() => [.. Known.Partners.Keys];

    /// <summary>The player deletes a conversation.</summary>
    public static void RemovePartnerData(string channelId)
    {
        if (Known.Partners.Remove(channelId))
            SaveToStore();
    }

    /// <summary>Remembers what the inbox holds now, and returns what is new in it.</summary>
    public static IReadOnlyCollection<string> SyncInboxMessageIds(IReadOnlyList<string> currentInboxIds)
    {
        Known.Processed.IntersectWith(currentInboxIds);
        List<string> unknown = [.. currentInboxIds.Where(static id => id.Length > 0 && Known.Processed.Add(id))];
        SaveToStore();
        return unknown;
    }

    public static bool IsInboxMessageProcessed(string? messageId) => messageId is { Length: > 0 } && Known.Processed.Contains(messageId);

    /// <summary>It has reached the player while he was there, and stands in his inbox all the same.</summary>
    public static void MarkProcessed(string? messageId)
    {
        if (messageId is { Length: > 0 } && Known.Processed.Add(messageId))
            SaveToStore();
    }

    public static void LoadFromStore()
    {
        known ??= new Stored();
        var stored = StoredDocument.Open(PlayerPrefsKey);
        foreach (var entry in stored.List("Partners").OfType<Record>().Select(static entry => new RecordReader(entry)))
        {
            if (entry.Text("ChannelId") is { Length: > 0 } channel && entry.Text("UserId") is { Length: > 0 })
                known.Partners[channel] = ReadPartner(entry);
        }
        known.Processed.UnionWith(stored.List("ProcessedInboxMessageIds").OfType<string>().Where(static id => id.Length > 0));
    }

    public static void SaveToStore()
    {
        StoredDocument.Write(PlayerPrefsKey, new Record
        {
            ["Partners"] = Known.Partners.Select(static object? (entry) => Write(entry.Key, entry.Value)).ToList(),
            ["ProcessedInboxMessageIds"] = Known.Processed.ToList<object?>(),
        });
        PlayerPrefsWrapper.Save();
    }

    /// <summary>For the next account.</summary>
    public static void Forget()
    {
        known = new Stored();
        PlayerPrefsWrapper.DeleteKey(PlayerPrefsKey);
    }

    static HumanPlayerData ReadPartner(RecordReader stored) => new()
    {
        Id = stored.Text("UserId"), Name = stored.Text("UserName"),
        Avatar = new Avatar((AvatarType)stored.Int("AvatarType", 0), stored.Text("AvatarImageUrl"), stored.Int("AvatarInternalId", 0)),
    };

    static Record Write(string channelId, HumanPlayerData partner) => new()
    {
        ["ChannelId"] = channelId,
        ["UserId"] = partner.Id ?? "",
        ["UserName"] = partner.Name ?? "",
        ["AvatarType"] = (int)(partner.Avatar?.AvatarType ?? 0),
        ["AvatarInternalId"] = partner.Avatar?.InternalId ?? 0,
        ["AvatarImageUrl"] = partner.Avatar?.ImageUrl ?? "",
    };

    sealed class Stored
    {
        /// <summary>The channels that the player hears in this run.</summary>
        public HashSet<string> Heard { get; } = [];
        public HashSet<string> Processed { get; } = [];
        public OrderedDictionary<string, HumanPlayerData> Partners { get; } = [];
    }
}
