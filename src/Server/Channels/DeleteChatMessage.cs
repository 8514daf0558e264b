using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

/// <summary>Who comes later no longer finds the post. Those who have read it keep it.</summary>
sealed class DeleteChatMessage(IGrainFactory grains) : NamedScript<DeleteChatMessage.Request, Done>("DeleteChatMessage")
{
    const int Developer = 1;

    public sealed record Request(string ChannelId, string MessageId);

    protected override async Task<Done> Run(Player player, Request request)
    {
        var isDeveloper = player.Record.Statistics.GetValueOrDefault("userRole") == Developer;
        return (await grains.FindChannel(player, request.ChannelId).Delete(player.Id, request.MessageId, isDeveloper)).Read<Done>();
    }
}
