using Brinewake.Server.Players;

namespace Brinewake.Server.Channels;

/// <summary>What scripts do with channels.</summary>
static class ChannelCalls
{
    const int LongestHistory = 50;

    /// <summary>The channel of this name, if this player may enter it.</summary>
    public static IChannel FindChannel(this IGrainFactory grains, Player player, string name) => ChannelName.IsOpenTo(player.Id, name)
        ? grains.GetGrain<IChannel>(name)
        : throw new FormatException("This is no channel for this player.");

    /// <summary>Lets the caller hear a channel from now on, and gives its last posts.</summary>
    public static async Task<ChannelHistory> Join(this IGrainFactory grains, Player player, string name, int history = 20)
    {
        var news = await grains.FindChannel(player, name).Read(Math.Clamp(history, 0, LongestHistory));
        player.Hear(name, news.Newest);
        return new ChannelHistory(news.Show());
    }

    public static void LeaveChannel(this Player player, string name)
    {
        if (ChannelName.IsOpenTo(player.Id, name))
            player.Leave(name);
    }
}
