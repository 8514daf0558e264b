namespace Quarvel.Corvane;

/// <summary>Records stay small: optional values are written only when they are set.</summary>
public static class DictionaryExtensions
{
    public static void AddOrReplace(this Record dict, string key, object? value)
    {
        if (value is not null)
            dict[key] = value;
    }

    public static void AddIfTrue(this Record dict, string key, bool value)
    {
        if (value)
            dict.Add(key, true);
    }

    public static void AddIfHasContent(this Record dict, string key, Record? value)
    {
        if (value is { Count: > 0 })
            dict.Add(key, value);
    }

    public static void AddIfHasContent(this Record dict, string key, List<string>? value)
    {
        if (value is { Count: > 0 })
            dict.Add(key, value);
    }

    public static void AddIfNotZero(this Record dict, string? key, long value)
    {
        if (value != 0 && !string.IsNullOrEmpty(key))
            dict.Add(key, value);
    }

    public static void AddIfNotZero(this Record dict, string? key, int[] value)
    {
        if (value.Sum(static number => (long)number) != 0 && !string.IsNullOrEmpty(key))
            dict.Add(key, value);
    }

    /// <summary>Takes out the rest at once: one by one, thousands of entries take a second.</summary>
    public static void KeepOnly(this Record dict, params string[] keys)
    {
        var kept = dict.Where(entry => keys.Contains(entry.Key)).ToArray();
        dict.Clear();
        foreach (var (key, value) in kept)
            dict.Add(key, value);
    }

    /// <summary>Hands the value over when the record has the key; a missing key changes nothing.</summary>
    public static void Read(this Record dict, string key, Action<object?> take)
    {
        if (dict.TryGetValue(key, out var value))
            take(value);
    }
}
