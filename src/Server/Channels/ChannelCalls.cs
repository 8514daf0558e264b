using Brinewake.Server.Brackets;
using Brinewake.Server.Players;

namespace Brinewake.Server.Channels;

/// <summary>What scripts do with channels.</summary>
static class ChannelCalls
{
    const int LongestHistory = 100;
    const int UsualHistory = 20;

    /// <summary>The channel of this name, if this player may enter it.</summary>
    public static async Task<IChannel> FindChannel(this IGrainFactory grains, TournamentDoors doors, Player player, string name) =>
        await doors.IsOpenTo(player.Id, name)
            ? grains.GetGrain<IChannel>(name)
            : throw new FormatException("This is no channel for this player.");

    /// <summary>Lets the caller hear a channel from now on, and gives its last posts; none when there is no room.</summary>
    public static async Task<ChannelHistory?> TryJoin(
        this IGrainFactory grains, TournamentDoors doors, Player player, string name, int history = UsualHistory)
    {
        if (await (await grains.FindChannel(doors, player, name)).Enter(player.Id, Math.Clamp(history, 0, LongestHistory)) is not { } news)
            return null;
        player.Hear(name, news.Newest);
        return new ChannelHistory(news.ShowTo(player.Id));
    }

    /// <summary>The first of the channels of this name that has room.</summary>
    public static async Task<(string Name, ChannelHistory History)> JoinCrowd(
        this IGrainFactory grains, TournamentDoors doors, Player player, string channel)
    {
        for (var number = 1; ; number++)
        {
            var name = ChannelName.OfCrowd(channel, number);
            if (await grains.TryJoin(doors, player, name) is { } history)
                return (name, history);
        }
    }

    public static void LeaveChannel(this Player player, string name)
    {
        if (ChannelName.IsOpenTo(player.Id, name))
            player.Leave(name);
    }
}
