using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

sealed class PostToChannelService(IGrainFactory grains) : Service<PostToChannel, Done>(PostToChannel.Name)
{
    protected override async Task<Done> Run(Player player, PostToChannel request)
    {
        Content.Check(request.Text);
        return (await grains.FindChannel(player, request.Channel).Post(player.Id, player.NameMessage(), request.Text)).Read<Done>();
    }
}
