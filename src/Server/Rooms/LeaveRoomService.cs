using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Rooms;

sealed class LeaveRoomService(IGrainFactory grains) : Service<LeaveRoom, Done>
{
    protected override async Task<Done> Run(Player player, LeaveRoom request)
    {
        await grains.Find(request.Room).Leave(player.Id, request.Visit);
        return new Done();
    }
}
