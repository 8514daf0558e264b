using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

/// <summary>Whom players do not want to hear, as their games keep it.</summary>
sealed class BlockLists(IDbContextFactory<ServerDatabase> databases)
{
    public const string Type = "Blacklist";

    /// <summary>More ids than this would weigh more than what he says.</summary>
    const int MostHeeded = 250;

    /// <summary>Whom this player has blocked, the latest ones.</summary>
    public static async Task<string[]> FindBlockedBy(Player player) =>
        [.. Read(await player.ReadDocument(Type)).TakeLast(MostHeeded)];

    /// <summary>The same of a player who calls nobody now, and all of them.</summary>
    public async Task<HashSet<string>> FindBlockedBy(string player)
    {
        await using var database = await databases.CreateDbContextAsync();
        return Read(await database.Documents.Where(row => row.Player == player && row.Type == Type)
            .Select(static row => row.Text).FirstOrDefaultAsync());
    }

    public static HashSet<string> Read(string? document) =>
        Json.TryReadRecord(document, out var list) ? [.. list.Keys.Where(PlayerId.IsOne)] : [];

    /// <summary>Those of these players who have blocked this one.</summary>
    public async Task<string[]> FindWhoBlocks(string player, params string[] among)
    {
        if (among.Length == 0)
            return [];
        var entry = $"\"{player}\":"; // the ids are the members of the document
        await using var database = await databases.CreateDbContextAsync();
        return await database.Documents.Where(row => among.Contains(row.Player) && row.Type == Type && row.Text.Contains(entry))
            .Select(static row => row.Player).ToArrayAsync();
    }
}
