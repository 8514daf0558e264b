using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Friends;

/// <summary>
/// All names in one long text, since a database takes ten times as long to look into each of them. Before each search it reads those that
/// are new. It never hears of one that goes: whoever searches says so when he finds it without a player.
/// </summary>
sealed class NameIndex(IDbContextFactory<ServerDatabase> databases)
{
    const char End = '\n';

    /// <summary>In milliseconds: processes have clocks of their own, and a commit takes a while.</summary>
    const long Overlap = 60_000;

    /// <summary>With it begin the names that nobody has chosen, with a number behind it.</summary>
    const string Automatic = "PLAYER ";
    readonly Lock gate = new();
    readonly List<char> text = [End];
    HashSet<string> latest = [];
    long newest = -1;

    /// <summary>The keys that hold this part: first those that begin with it, last the automatic ones.</summary>
    public async Task<string[]> Find(string part, int most)
    {
        await TakeNewOnes();
        lock (gate)
            return Choose(CollectionsMarshal.AsSpan(text), part, most);
    }

    /// <summary>Its player has another name by now, or has gone.</summary>
    public void Remove(string key)
    {
        lock (gate)
        {
            latest.Remove(key);
            var all = CollectionsMarshal.AsSpan(text);
            if (all.IndexOf($"{End}{key}{End}") is >= 0 and var place)
                all.Slice(place, key.Length + 1).Fill(End);
        }
    }

    async Task TakeNewOnes()
    {
        var from = Volatile.Read(ref newest) - Overlap;
        await using var database = await databases.CreateDbContextAsync();
        var rows = await database.Names.Where(row => row.At >= from).Select(static row => new { row.Key, row.At }).ToListAsync();
        lock (gate)
        {
            foreach (var row in rows.OrderBy(static row => row.Key, StringComparer.Ordinal)) // the first ones found are then the best
            {
                if (latest.Contains(row.Key))
                    continue;
                text.AddRange(row.Key);
                text.Add(End);
            }
            // Those without a time are older than this index, and come only once.
            newest = Math.Max(rows.Select(static row => row.At).DefaultIfEmpty().Max(), Math.Max(newest, Overlap + 1));
            latest = [.. rows.Where(row => row.At >= newest - Overlap).Select(static row => row.Key)];
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // it looks at thousands of names long before it has been called often
    static string[] Choose(ReadOnlySpan<char> text, string part, int most)
    {
        var best = new SortedSet<(int Rank, string Key)>(Comparer<(int Rank, string Key)>.Create(static (one, other) =>
            one.Rank != other.Rank ? one.Rank - other.Rank : string.CompareOrdinal(one.Key, other.Key)));
        var (worst, last) = (int.MaxValue, "");
        for (var at = 0; text[at..].IndexOf(part) is >= 0 and var next;)
        {
            var start = text[..(at + next)].LastIndexOf(End) + 1;
            at += next;
            at += text[at..].IndexOf(End);
            var key = text[start..at];
            var rank = (key.StartsWith(Automatic) ? 2 : 0) + (key.StartsWith(part) ? 0 : 1);
            if (rank > worst || (rank == worst && key.SequenceCompareTo(last) >= 0))
                continue;
            best.Add((rank, key.ToString()));
            if (best.Count > most)
                best.Remove(best.Max);
            if (best.Count == most)
                (worst, last) = best.Max;
        }
        return [.. best.Select(static one => one.Key)];
    }
}
