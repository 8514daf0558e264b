using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A branch that divides by one choice, such as the rule type. Each part is stored under the choice's number, from 1.</summary>
public abstract class StatsByKind<TKind, TPart>(string key, TKind last, Func<TPart> make) : IStatsPart
    where TKind : struct, Enum
    where TPart : class, IStatsPart
{
    readonly TPart[] parts = [.. Enumerable.Range(0, ToNumber(last)).Select(_ => make())];

    public IReadOnlyList<TPart> Parts => parts;
    public IEnumerable<StatsSet> Sets => parts.SelectMany(static part => part.Sets);

    /// <summary>All of its counters together.</summary>
    public StatsSet Total => StatsSet.SumOf(Sets);

    /// <summary>None for a choice of which nothing is counted.</summary>
    public TPart? this[TKind kind] => parts.ElementAtOrDefault(ToNumber(kind) - 1);

    public void Visit(StoredFields fields)
    {
        for (var i = 0; i < parts.Length; i++)
            fields.Part(string.Create(CultureInfo.InvariantCulture, $"{key}{i + 1}"), parts[i].Visit);
    }

    static int ToNumber(TKind kind) => Convert.ToInt32(kind, CultureInfo.InvariantCulture);
}
