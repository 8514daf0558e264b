using Brinewake.Server.Brackets;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Rooms;

sealed class CreateRoomService(IGrainFactory grains, TournamentDoors doors) : Service<CreateRoom, RoomView>
{
    protected override async Task<RoomView> Run(Player player, CreateRoom request)
    {
        var plan = RoomPlan.From(request.GameVersion, null, request.Options);
        if (await doors.FindGame(player, request.Room) is { } game)
        {
            if (!game.IsFirst) // the first one would find the name taken, and be the one who does not come
                throw new Refusal(StatusCodes.Status403Forbidden, Reason.NoSuchTournament, "The other player opens this room.");
            plan = plan with { Expected = game.Opponent, Rules = Forms.Write(game.Rules) };
        }
        return (await grains.Find(request.Room).Create(Visitor.From(player), plan)).Read<RoomView>();
    }
}
