using System.Collections;

namespace Quarvel.Corvane;

/// <summary>
/// What the player owns of one kind: his blueprints, medals, frames. Every change is stored at once, and nothing is held twice. The
/// collection itself lives as long as the profile, also when a download replaces what it holds.
/// </summary>
public sealed class OwnedThings<TKey, T>(string storedAs, Func<T, TKey> keyOf, Func<Record, T> read, Func<T, Record> write) : IReadOnlyList<T>
    where TKey : notnull
    where T : class
{
    readonly List<T> things = [];

    /// <summary>Raised when the player has got another one, or more of one, not when they are loaded.</summary>
    public event Action<T>? Added;

    /// <summary>Raised after every change that lasts.</summary>
    public event Action? Saved;

    /// <summary>What somebody owns who has nothing stored.</summary>
    public Func<IEnumerable<T>> Firsts { get; init; } = static () => [];

    /// <summary>Keys that everybody owns without having them, such as that of "no frame".</summary>
    public Func<TKey, bool> IsEverybodys { get; init; } = static _ => false;

    /// <summary>Some lists from elsewhere have entries that stand for nothing.</summary>
    public Func<T, bool> IsHeld { get; init; } = static _ => true;

    public int Count => things.Count;
    public T this[int index] => things[index];

    public bool Has(TKey key) => IsEverybodys(key) || Get(key) is not null;
    public T? Get(TKey key) => things.Find(thing => keyOf(thing).Equals(key));

    /// <summary>False when he has one with this key.</summary>
    public bool Add(T thing)
    {
        if (Has(keyOf(thing)))
            return false;
        things.Add(thing);
        SaveGrown(thing);
        return true;
    }

    /// <summary>The owned one; a new one is not stored before <see cref="Save"/>.</summary>
    public T GetOrAdd(TKey key, Func<T> make)
    {
        if (Get(key) is { } owned)
            return owned;
        var made = make();
        things.Add(made);
        return made;
    }

    public void Remove(T thing)
    {
        things.Remove(thing);
        Save();
    }

    /// <summary>Stores one that is more than it was, which may be worth as much as another one.</summary>
    public void SaveGrown(T thing)
    {
        Save();
        Added?.Invoke(thing);
    }

    public void Save()
    {
        StoredDocument.Write(storedAs, ToDictionaryList());
        Saved?.Invoke();
    }

    /// <summary>A damaged entry costs none of the others.</summary>
    public void Load()
    {
        var stored = StoredDocument.Read<List<T>?>(
            storedAs, list => Json.AsList(list).ConvertAll(entry => read(Json.AsRecord(entry))), static () => null,
            partly: list => [.. Json.AsList(list).Select(TryRead).OfType<T>()]);
        Take(stored ?? Firsts());
    }

    /// <summary>Takes what came from the server in place of the own ones.</summary>
    public void Replace(IEnumerable<Record> records)
    {
        Take([.. records.Select(read)]);
        Save();
    }

    public List<object?> ToDictionaryList() => things.ConvertAll<object?>(thing => write(thing));

    public IEnumerator<T> GetEnumerator() => things.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void Take(IEnumerable<T> others)
    {
        things.Clear();
        things.AddRange(others.Where(IsHeld));
    }

    T? TryRead(object? entry)
    {
        try
        {
            return read(Json.AsRecord(entry));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"An entry of {storedAs} is not readable and is left out: {exception.Message}");
            return null;
        }
    }
}
