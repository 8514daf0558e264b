using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Rooms;

/// <summary>Wakes the rooms that a dead process has left behind, so that those to which nobody returns can end.</summary>
sealed class RoomKeeper(
    IDbContextFactory<ServerDatabase> databases, IGrainFactory grains, TimeProvider time, ILogger<RoomKeeper> log) : BackgroundService
{
    static readonly TimeSpan lookEvery = TimeSpan.FromMinutes(10);

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        for (var wait = Protocol.LostAfter; ; wait = lookEvery)
        {
            await Task.Delay(wait, time, stopping);
            try
            {
                await using var database = await databases.CreateDbContextAsync(stopping);
                foreach (var room in await database.Records.Where(static row => row.Kind == RoomGrain.Kind)
                    .Select(static row => row.Id).ToListAsync(stopping))
                    await grains.GetGrain<IRoom>(room).Wake();
            }
            catch (Exception exception) when (!stopping.IsCancellationRequested)
            {
                log.LogWarning("Rooms could not be woken: {Reason}", exception.Message);
            }
        }
    }
}
