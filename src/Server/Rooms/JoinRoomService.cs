using Brinewake.Server.Brackets;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Rooms;

sealed class JoinRoomService(IGrainFactory grains, TournamentDoors doors) : Service<JoinRoom, RoomView>
{
    protected override async Task<RoomView> Run(Player player, JoinRoom request)
    {
        await doors.FindGame(player, request.Room);
        return (await grains.Find(request.Room).Enter(Visitor.From(player), request.GameVersion, request.Rejoin, request.IsNew)).Read<RoomView>();
    }
}
