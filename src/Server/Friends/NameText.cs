using System.Runtime.InteropServices;

namespace Brinewake.Server.Friends;

/// <summary>Names in one long text, in their order: the first ones found in it are the best, so that a search ends with them.</summary>
sealed class NameText
{
    const char End = '\n';
    readonly List<char> text = [End];

    public bool Has(string key)
    {
        var all = CollectionsMarshal.AsSpan(text);
        return all[FindPlace(all, key)..].StartsWith($"{key}{End}");
    }

    /// <param name="keys">In their order, and new ones.</param>
    public void Add(List<string> keys)
    {
        var from = text.Count;
        CollectionsMarshal.SetCount(text, from + keys.Sum(static key => key.Length + 1));
        var all = CollectionsMarshal.AsSpan(text);
        // From the back, so that each letter moves only once.
        for (var (number, to) = (keys.Count - 1, all.Length); number >= 0; number--)
        {
            var key = keys[number];
            var place = FindPlace(all[..from], key);
            to -= from - place;
            all[place..from].CopyTo(all[to..]);
            from = place;
            all[--to] = End;
            to -= key.Length;
            key.CopyTo(all[to..]);
        }
    }

    public void Remove(string key)
    {
        if (Has(key))
            text.RemoveRange(FindPlace(CollectionsMarshal.AsSpan(text), key), key.Length + 1);
    }

    /// <summary>Adds those that hold this part until there are enough: first those that begin with it.</summary>
    public void Find(string part, int most, List<string> found)
    {
        ReadOnlySpan<char> all = CollectionsMarshal.AsSpan(text);
        for (var at = FindPlace(all, part); found.Count < most && all[at..].StartsWith(part); at += found[^1].Length + 1)
            found.Add(ReadKey(all, at));
        for (var at = 0; found.Count < most && all[at..].IndexOf(part) is >= 0 and var next;)
        {
            var start = all[..(at + next)].LastIndexOf(End) + 1;
            var key = ReadKey(all, start);
            if (!key.StartsWith(part, StringComparison.Ordinal))
                found.Add(key);
            at = start + key.Length;
        }
    }

    static string ReadKey(ReadOnlySpan<char> all, int start) => all.Slice(start, all[start..].IndexOf(End)).ToString();

    /// <summary>Where the first key begins that does not come before this one.</summary>
    static int FindPlace(ReadOnlySpan<char> all, string key)
    {
        var (low, high) = (1, all.Length);
        while (low < high)
        {
            var start = all[..((low + high) / 2)].LastIndexOf(End) + 1;
            var length = all[start..].IndexOf(End);
            if (all.Slice(start, length).SequenceCompareTo(key) < 0)
                low = start + length + 1;
            else
                high = start;
        }
        return low;
    }
}
