using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Rooms;

sealed class SetRoomPropertiesService(IGrainFactory grains) : Service<SetRoomProperties, RoomPlayer>
{
    protected override async Task<RoomPlayer> Run(Player player, SetRoomProperties request)
    {
        RoomChecks.CheckProperties(request.Properties.Select(static entry => KeyValuePair.Create(entry.Key, (object?)entry.Value)));
        return (await grains.Find(request.Room).SetProperties(player.Id, request.Properties)).Read<RoomPlayer>();
    }
}
