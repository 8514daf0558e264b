using Brinewake.Server.Brackets;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Channels;

/// <summary>Who comes later no longer finds the post. Those who have read it keep it.</summary>
sealed class DeleteChatMessageScript(IGrainFactory grains, TournamentDoors doors, ContentFiles content) : Script<DeleteChatMessage, Done>
{
    protected override async Task<Done> Run(Player player, DeleteChatMessage request) =>
        (await (await grains.FindChannel(doors, player, request.ChannelId))
            .Delete(player.Id, request.MessageId, content.IsDeveloper(player.Id))).Read<Done>();
}
