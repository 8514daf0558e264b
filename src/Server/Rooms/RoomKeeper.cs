using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Rooms;

/// <summary>Wakes the rooms that a dead process has left behind, so that those to which nobody returns can end.</summary>
sealed class RoomKeeper(IDbContextFactory<ServerDatabase> databases, IGrainFactory grains, TimeProvider time, ILogger<RoomKeeper> log)
    : Chore(databases, time, Protocol.LostAfter, TimeSpan.FromMinutes(10), log)
{
    protected override async Task Do(ServerDatabase database, CancellationToken stopping)
    {
        foreach (var room in await database.Records.Where(static row => row.Kind == RoomGrain.Kind)
            .Select(static row => row.Id).ToListAsync(stopping))
            await grains.GetGrain<IRoom>(room).Wake();
    }
}
