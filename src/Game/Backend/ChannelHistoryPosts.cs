namespace Quarvel.Corvane;

/// <summary>What was said in a channel, as chats show it.</summary>
public static class ChannelHistoryPosts
{
    extension(ChannelHistory history)
    {
        public List<ChannelPost> ReadPosts() => CloudBackendManager.ReadAll<ChannelPost>(history.Messages);
    }
}
