using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>The records of other players, as they were stored last. Nobody changes them here.</summary>
sealed class PlayerRecords(IDbContextFactory<ServerDatabase> databases)
{
    /// <summary>None when there is no such player, or no longer.</summary>
    public async Task<PlayerRecord?> Find(string player)
    {
        await using var database = await databases.CreateDbContextAsync();
        var text = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && row.Id == player)
            .Select(static row => row.Text).FirstOrDefaultAsync();
        return text is null ? null : Forms.Read<PlayerRecord>(text);
    }
}
