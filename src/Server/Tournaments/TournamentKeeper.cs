using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tournaments;

/// <summary>
/// Wakes whoever waits for a tournament, and those in which somebody still has a game: a dead process may have left something undone, or nobody
/// has played there for long.
/// </summary>
sealed class TournamentKeeper(IDbContextFactory<ServerDatabase> databases, IGrainFactory grains, TimeProvider time, ILogger<TournamentKeeper> log)
    : Chore(databases, time, Protocol.LostAfter, TimeSpan.FromMinutes(1), log)
{
    protected override async Task Do(ServerDatabase database, CancellationToken stopping)
    {
        foreach (var match in await database.Contenders.Where(static row => row.Tournament != null)
            .Select(static row => row.Tournament).Distinct().ToListAsync(stopping))
            await grains.GetGrain<ITournament>(match!).Wake();
        foreach (var list in await database.Records.Where(static row => row.Kind == WaitingListGrain.Kind)
            .Select(static row => row.Id).ToListAsync(stopping))
            await grains.GetGrain<IWaitingList>(list).Wake();
    }
}
