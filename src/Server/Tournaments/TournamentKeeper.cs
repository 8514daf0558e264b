using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tournaments;

/// <summary>Wakes the tournaments in which somebody still has a game: a dead process may have left something undone, or they are too old.</summary>
sealed class TournamentKeeper(IDbContextFactory<ServerDatabase> databases, IGrainFactory grains, TimeProvider time, ILogger<TournamentKeeper> log)
    : Chore(databases, time, Protocol.LostAfter, TimeSpan.FromMinutes(1), log)
{
    protected override async Task Do(ServerDatabase database, CancellationToken stopping)
    {
        foreach (var match in await database.Contenders.Where(static row => row.Tournament != null)
            .Select(static row => row.Tournament).Distinct().ToListAsync(stopping))
            await grains.GetGrain<ITournament>(match!).Wake();
    }
}
