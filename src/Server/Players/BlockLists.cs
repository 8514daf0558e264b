using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>Whom players do not want to hear, as their games keep it.</summary>
sealed class BlockLists(IDbContextFactory<ServerDatabase> databases)
{
    public const string Type = "Blacklist";

    /// <summary>Those of these players who have blocked this one.</summary>
    public async Task<string[]> FindWhoBlocks(string player, params string[] among)
    {
        var entry = $"\"{player}\":"; // the ids are the members of the document
        await using var database = await databases.CreateDbContextAsync();
        return await database.Documents.Where(row => among.Contains(row.Player) && row.Type == Type && row.Text.Contains(entry))
            .Select(static row => row.Player).ToArrayAsync();
    }
}
