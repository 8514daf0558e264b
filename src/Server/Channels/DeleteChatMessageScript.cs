using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

/// <summary>Who comes later no longer finds the post. Those who have read it keep it.</summary>
sealed class DeleteChatMessageScript(IGrainFactory grains) : Script<DeleteChatMessage, Done>
{
    const int Developer = 1;

    protected override async Task<Done> Run(Player player, DeleteChatMessage request)
    {
        var isDeveloper = player.Record.Statistics.GetValueOrDefault("userRole") == Developer;
        return (await grains.FindChannel(player, request.ChannelId).Delete(player.Id, request.MessageId, isDeveloper)).Read<Done>();
    }
}
