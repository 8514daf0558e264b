using Brinewake.Server.Brackets;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Rooms;

sealed class CreateRoomService(IGrainFactory grains, TournamentDoors doors) : Service<CreateRoom, RoomView>
{
    protected override async Task<RoomView> Run(Player player, CreateRoom request)
    {
        var plan = RoomPlan.From(request.GameVersion, null, request.Options);
        if (await doors.FindOpponent(player, request.Room) is { } opponent)
            plan = plan with { Expected = opponent };
        return (await grains.Find(request.Room).Create(Visitor.From(player), plan)).Read<RoomView>();
    }
}
