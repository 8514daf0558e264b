using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

/// <summary>Finds players by any part of their names. What was typed is never a pattern.</summary>
sealed class PlayerSearch(IDbContextFactory<ServerDatabase> databases, NameIndex names, BlockLists blocks)
{
    public const int Most = 10;
    const int Shortest = 3;
    const int Longest = 50;

    /// <summary>So many are looked at, since some may have blocked the player.</summary>
    const int Candidates = 3 * Most;

    /// <summary>First the names that begin with it, last the automatic ones. Left out is who has blocked the player, and whom he knows.</summary>
    public async Task<string[]> Find(Player player, string text, int most = Most)
    {
        var part = TakenName.KeyOf(PlayerName.Clean(text));
        if (part.Length is < Shortest or > Longest)
            throw new FormatException($"A part of a name has {Shortest} to {Longest} letters.");
        // The line asks again by itself until it is time.
        if (!player.Lately.Searches.Take(player.Now - DateTimeOffset.UnixEpoch))
            throw new Refusal(StatusCodes.Status429TooManyRequests, Reason.TooManyCalls, "Too many calls.");
        await using var database = await databases.CreateDbContextAsync();
        var known = await database.Friends.Where(row => row.Player == player.Id).Select(static row => row.Friend).ToHashSetAsync();
        known.UnionWith(BlockLists.Read(await player.ReadDocument(BlockLists.Type)));
        known.Add(player.Id);
        var keys = await names.Find(part, Candidates + known.Count);
        var owners = await database.Names.Where(row => keys.Contains(row.Key)).ToDictionaryAsync(static row => row.Key, static row => row.Player);
        foreach (var gone in keys.Where(key => !owners.ContainsKey(key)))
            names.Remove(gone);
        var found = keys.Where(owners.ContainsKey).Select(key => owners[key]);
        string[] strangers = [.. found.Where(id => !known.Contains(id)).Take(Candidates)];
        return [.. strangers.Except(await blocks.FindWhoBlocks(player.Id, strangers)).Take(Math.Clamp(most, 1, Most))];
    }
}
