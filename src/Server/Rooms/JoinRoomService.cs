using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Rooms;

sealed class JoinRoomService(IGrainFactory grains) : Service<JoinRoom, RoomView>
{
    protected override async Task<RoomView> Run(Player player, JoinRoom request) =>
        (await grains.Find(request.Room).Enter(Visitor.From(player), request.GameVersion, request.Rejoin)).Read<RoomView>();
}
