namespace Quarvel.Corvane;

/// <summary>
/// Brings together what two devices have made of the same data since both last agreed. What only one has changed is taken as it left it.
/// Where both have, what counts adds up, and of anything else that of the server stands.
/// </summary>
public sealed class Merging
{
    /// <summary>Keys of numbers that add up: each device has its own gain.</summary>
    public string[] Added { get; init; } = [];

    /// <summary>Keys of records that somebody has set, of which the best stands.</summary>
    public string[] Highest { get; init; } = [];
    public string[] Lowest { get; init; } = [];

    /// <summary>Keys of numbers whose bits tell what has ever happened.</summary>
    public string[] Flags { get; init; } = [];

    /// <summary>Keys of lists whose entries come and go one by one, as the whole value does if it is a list. Any other list is one thing.</summary>
    public string[] Collections { get; init; } = [];

    /// <summary>Whether every list is such a collection.</summary>
    public bool HasOnlyCollections { get; init; }

    /// <summary>Key of the day to which the values of <see cref="OfDay"/> belong: they count for that day alone.</summary>
    public string? Day { get; init; }
    public string[] OfDay { get; init; } = [];

    /// <summary>Keys by which those entries are told apart; without any, everything that does not add up.</summary>
    public string[] Names { get; init; } = [];

    /// <summary>
    /// The own side may come as it was just written, with arrays and smaller numbers: it gets the form of those that have travelled.
    /// </summary>
    public object? Merge(object? agreed, object? own, object? came) => Merge("", agreed, Json.Read(Json.Write(own)), came);

    /// <summary>All that counts, with the entries of all lists.</summary>
    public long Weigh(object? value, string key = "") => value switch
    {
        Record record => record.Sum(member => Weigh(member.Value, member.Key)),
        List<object?> list => list.Sum(entry => Added.Contains(key) ? QVHelper.SafeLongCast(entry) : 1 + Weigh(entry)),
        _ => Added.Contains(key) ? QVHelper.SafeLongCast(value) : 0,
    };

    object? Merge(string key, object? agreed, object? own, object? came)
    {
        if (IsSame(own, agreed))
            return came;
        if (IsSame(came, agreed))
            return own;
        return (own, came) switch
        {
            (Record mine, Record theirs) => MergeEntries(agreed as Record ?? [], mine, theirs),
            (Record, _) or (_, Record) => came ?? own,
            _ when Added.Contains(key) => own is List<object?> || came is List<object?> ? AddAll(agreed, own, came) : Add(agreed, own, came),
            _ when Flags.Contains(key) => QVHelper.SafeLongCast(own) | QVHelper.SafeLongCast(came),
            _ when Highest.Contains(key) => QVHelper.SafeLongCast(own) > QVHelper.SafeLongCast(came) ? own : came,
            (not null, null) when Lowest.Contains(key) => own,
            (not null, not null) when Lowest.Contains(key) => QVHelper.SafeLongCast(own) < QVHelper.SafeLongCast(came) ? own : came,
            (List<object?> mine, List<object?> theirs) when key.Length == 0 || HasOnlyCollections || Collections.Contains(key) =>
                MergeLists(agreed as List<object?> ?? [], mine, theirs),
            _ => came,
        };
    }

    Record MergeEntries(Record agreed, Record own, Record came)
    {
        var merged = new Record();
        var later = Day is null ? 0 : QVHelper.SafeLongCast(own.GetValueOrDefault(Day)).CompareTo(QVHelper.SafeLongCast(came.GetValueOrDefault(Day)));
        foreach (var key in came.Keys.Union(own.Keys))
        {
            var value = later != 0 && (key == Day || OfDay.Contains(key))
                ? (later > 0 ? own : came).GetValueOrDefault(key)
                : Merge(key, agreed.GetValueOrDefault(key), own.GetValueOrDefault(key), came.GetValueOrDefault(key));
            if (value is not null)
                merged[key] = value;
        }
        return merged;
    }

    /// <summary>An entry that one has taken away is gone, unless the other has changed it meanwhile.</summary>
    List<object?> MergeLists(List<object?> agreed, List<object?> own, List<object?> came)
    {
        var before = ByName(agreed);
        var mine = ByName(own);
        var theirs = ByName(came);
        return
        [
            .. came.Select(entry => Merge(NameOf(entry), entry)).Where(static entry => entry is not null),
            .. own.Where(entry => NameOf(entry) is var name && !theirs.ContainsKey(name) && !IsSame(entry, before.GetValueOrDefault(name))),
        ];

        object? Merge(string name, object? entry) => this.Merge("", before.GetValueOrDefault(name), mine.GetValueOrDefault(name), entry);
    }

    Dictionary<string, object?> ByName(List<object?> list)
    {
        var entries = new Dictionary<string, object?>();
        foreach (var entry in list)
            entries.TryAdd(NameOf(entry), entry);
        return entries;
    }

    string NameOf(object? entry) => Json.Write(entry is not Record record ? entry
        : new Record(record.Where(member => Names.Length > 0 ? Names.Contains(member.Key) : !Added.Contains(member.Key))));

    static List<object?> AddAll(object? agreed, object? own, object? came)
    {
        var (before, mine, theirs) = (agreed as List<object?> ?? [], own as List<object?> ?? [], came as List<object?> ?? []);
        return [.. Enumerable.Range(0, Math.Max(mine.Count, theirs.Count)).Select(i =>
            Add(before.ElementAtOrDefault(i), mine.ElementAtOrDefault(i), theirs.ElementAtOrDefault(i)))];
    }

    /// <summary>Small counters are stored as texts, and stay in their form. One that both have begun anew is not below 0.</summary>
    static object Add(object? agreed, object? own, object? came)
    {
        if (own is double || came is double)
            return QVHelper.SafeDoubleCast(came) + QVHelper.SafeDoubleCast(own) - QVHelper.SafeDoubleCast(agreed);
        var sum = Math.Max(0, QVHelper.SafeLongCast(came) + QVHelper.SafeLongCast(own) - QVHelper.SafeLongCast(agreed));
        return (came ?? own) is string ? sum.ToString(System.Globalization.CultureInfo.InvariantCulture) : sum;
    }

    public static bool IsSame(object? one, object? other) => Json.Write(one) == Json.Write(other);
}
