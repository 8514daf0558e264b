namespace Brinewake.Server.Boards;

/// <summary>
/// The order of all scores of a board, in memory. They lie in sorted blocks, so that among a million players a place is found, and a score
/// moved, in a few millionths of a second. It is told the new score, never the gain: the next message mends a lost one.
/// </summary>
public sealed class Board
{
    const int SizeOfBlock = 1000;
    readonly Dictionary<Guid, Standing> known;
    readonly List<List<Standing>> blocks;

    public Board(IEnumerable<Standing> standings)
    {
        known = standings.ToDictionary(static standing => standing.Player);
        var all = known.Values.ToArray();
        Array.Sort(all);
        blocks = [.. all.Chunk(SizeOfBlock).Select(static block => block.ToList())];
    }

    public int Count => known.Count;

    public Standing? Find(Guid player) => known.TryGetValue(player, out var standing) ? standing : null;

    public void Put(Standing standing)
    {
        Remove(standing.Player);
        known[standing.Player] = standing;
        if (blocks.Count == 0)
            blocks.Add([]);
        var at = FindBlock(standing);
        var block = blocks[at];
        block.Insert(~block.BinarySearch(standing), standing);
        if (block.Count <= 2 * SizeOfBlock)
            return;
        blocks.Insert(at + 1, block[SizeOfBlock..]);
        block.RemoveRange(SizeOfBlock, block.Count - SizeOfBlock);
    }

    public void Remove(Guid player)
    {
        if (!known.Remove(player, out var standing))
            return;
        var at = FindBlock(standing);
        blocks[at].RemoveAt(blocks[at].BinarySearch(standing));
        if (blocks[at].Count == 0)
            blocks.RemoveAt(at);
    }

    /// <summary>Its place, from 1; for a score that nobody has, the place that it would get.</summary>
    public int FindRank(Standing standing)
    {
        if (blocks.Count == 0)
            return 1;
        var (at, rank) = (FindBlock(standing), 1);
        for (var i = 0; i < at; i++)
            rank += blocks[i].Count;
        var index = blocks[at].BinarySearch(standing);
        return rank + (index < 0 ? ~index : index);
    }

    /// <summary>A part of the order, from this index on.</summary>
    public List<Standing> Take(int start, int count)
    {
        var part = new List<Standing>();
        foreach (var block in blocks)
        {
            if (part.Count == count)
                break;
            if (start < block.Count)
                part.AddRange(block.Skip(start).Take(count - part.Count));
            start = Math.Max(0, start - block.Count);
        }
        return part;
    }

    /// <summary>The last block that begins above this score.</summary>
    int FindBlock(Standing standing)
    {
        var (low, high) = (0, blocks.Count - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            if (blocks[middle][0].CompareTo(standing) <= 0)
                low = middle;
            else
                high = middle - 1;
        }
        return low;
    }
}
