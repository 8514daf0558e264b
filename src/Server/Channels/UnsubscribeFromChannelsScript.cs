using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

sealed class UnsubscribeFromChannelsScript : Script<UnsubscribeFromChannels, Done>
{
    protected override Task<Done> Run(Player player, UnsubscribeFromChannels request)
    {
        foreach (var channel in request.Channels)
            player.LeaveChannel(channel);
        return Task.FromResult(new Done());
    }
}
