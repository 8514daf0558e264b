using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Channels;

sealed class PostToChannelService(IGrainFactory grains) : Service<PostToChannel, Done>
{
    protected override async Task<Done> Run(Player player, PostToChannel request)
    {
        Said.Check(request.Text);
        return (await grains.FindChannel(player, request.Channel).Say(player.Id, player.NameMessage(), request.Text)).Read<Done>();
    }
}
