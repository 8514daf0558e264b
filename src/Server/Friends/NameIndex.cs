using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

/// <summary>
/// All names in two long texts, since a database takes ten times as long to look into each of them. Before each search it reads those that
/// are new. It never hears of one that goes: whoever searches says so when he finds it without a player.
/// </summary>
sealed class NameIndex(IDbContextFactory<ServerDatabase> databases, TimeProvider time)
{
    /// <summary>In milliseconds: processes have clocks of their own, and a commit takes a while.</summary>
    const long Overlap = 60_000;

    /// <summary>With it begin the names that nobody has chosen, with a number behind it.</summary>
    const string Automatic = "PLAYER ";
    readonly Lock gate = new();
    readonly NameText chosen = new();
    readonly NameText automatic = new();
    long newest = -1;

    /// <summary>The keys that hold this part: first those that begin with it, last the automatic ones.</summary>
    public async Task<string[]> Find(string part, int most)
    {
        await TakeNewOnes();
        var found = new List<string>();
        lock (gate)
        {
            chosen.Find(part, most, found);
            automatic.Find(part, most, found);
        }
        return [.. found];
    }

    /// <summary>Its player has another name by now, or has gone.</summary>
    public void Remove(string key)
    {
        lock (gate)
            TextOf(key).Remove(key);
    }

    async Task TakeNewOnes()
    {
        var (now, last) = (time.GetUtcNow().ToUnixTimeMilliseconds(), Volatile.Read(ref newest));
        var from = last > now + Overlap ? -1 : last - Overlap; // a clock that has been set back: since when, nobody knows
        await using var database = await databases.CreateDbContextAsync();
        var rows = await database.Names.Where(row => row.At >= from).Select(static row => new { row.Key, row.At }).ToListAsync();
        lock (gate)
        {
            var coming = rows.Select(static row => row.Key).Where(key => !TextOf(key).Has(key)).Order(StringComparer.Ordinal).ToLookup(TextOf);
            chosen.Add([.. coming[chosen]]);
            automatic.Add([.. coming[automatic]]);
            // Those without a time are older than this index, and come only once.
            var latest = Math.Max(rows.Select(static row => row.At).DefaultIfEmpty().Max(), Math.Max(newest, Overlap + 1));
            newest = Math.Min(latest, now); // a name may be from a time when the clock went wrong
        }
    }

    NameText TextOf(string key) => key.StartsWith(Automatic, StringComparison.Ordinal) ? automatic : chosen;
}
