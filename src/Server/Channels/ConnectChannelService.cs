using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

sealed class ConnectChannelService(IGrainFactory grains) : Service<ConnectChannel, ChannelHistory>
{
    protected override Task<ChannelHistory> Run(Player player, ConnectChannel request) =>
        grains.Join(player, request.Channel, request.History);
}
