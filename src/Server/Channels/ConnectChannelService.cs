using Brinewake.Server.Brackets;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

sealed class ConnectChannelService(IGrainFactory grains, TournamentDoors doors) : Service<ConnectChannel, ChannelHistory>
{
    protected override async Task<ChannelHistory> Run(Player player, ConnectChannel request) =>
        await grains.TryJoin(doors, player, request.Channel, request.History)
            ?? throw new Refusal(StatusCodes.Status403Forbidden, Reason.RoomFull, "This channel is full.");
}
