using System.Linq.Expressions;
using Brinewake.Server.Storage;
using Brinewake.Server.Traffic;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>Reads documents that go out as they are. Long ones take turns: their answers would fill the memory if all were made at once.</summary>
sealed class DocumentReader(IDbContextFactory<ServerDatabase> databases, TrafficRoom traffic)
{
    /// <summary>Once for each call.</summary>
    public async Task<List<StoredDocument>> Read(Player player, Expression<Func<StoredDocument, bool>> which)
    {
        await using var database = await databases.CreateDbContextAsync();
        var rows = database.Documents.AsNoTracking().Where(which);
        player.Room = await traffic.TakeToMake(player.Address, await rows.SumAsync(static row => (long)row.Text.Length));
        return await rows.OrderBy(static row => row.Type).ToListAsync();
    }
}
