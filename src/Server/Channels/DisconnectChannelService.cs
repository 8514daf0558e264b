using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

sealed class DisconnectChannelService() : Service<DisconnectChannel, Done>
{
    protected override Task<Done> Run(Player player, DisconnectChannel request)
    {
        player.LeaveChannel(request.Channel);
        return Task.FromResult(new Done());
    }
}
