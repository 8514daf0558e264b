using System.Collections;

namespace Quarvel.Corvane;

/// <summary>Who takes what stands under each key of an answer, in the order in which they get it.</summary>
public sealed class AnswerTable : IEnumerable<string>
{
    readonly List<(string Key, Action<object?> Take)> rows = [];

    /// <summary>A key that the answer lacks changes nothing.</summary>
    public void Add(string key, Action<object?> take) => rows.Add((key, take));

    /// <summary>For who looks for his keys himself.</summary>
    public void Add(Action<Record> takeAll) => rows.Add(("", answer => takeAll((Record)answer!)));

    /// <summary>A damaged value costs only itself.</summary>
    public void Read(object? answer)
    {
        if (answer is not Record record)
            return;
        foreach (var (key, take) in rows)
        {
            object? value = record;
            if (key.Length > 0 && !record.TryGetValue(key, out value))
                continue;
            try
            {
                take(value);
            }
            catch (Exception exception) when (Json.IsDamage(exception))
            {
                Host.Current.Log.Error($"What the server told under \"{key}\" is not readable: {exception.Message}");
            }
        }
    }

    /// <summary>Reads an answer in which each value lies in a record of its own.</summary>
    public void ReadInner(object? answer, string innerKey)
    {
        if (answer is Record record)
            Read(new Record(record.Where(entry => entry.Value is Record inner && inner.ContainsKey(innerKey))
                .Select(entry => KeyValuePair.Create(entry.Key, ((Record)entry.Value!)[innerKey]))));
    }

    public IEnumerator<string> GetEnumerator() => rows.Select(static row => row.Key).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
