namespace Brinewake.Wire;

/// <summary>
/// Reads a stored record key by key. A missing key keeps the default. One that is not readable comes from the copy that was there before,
/// or else gets the conversion's failed value, so that a single damaged entry never costs the others.
/// </summary>
public readonly struct RecordReader(Record record, Func<Record?>? before = null, Action<string>? damaged = null)
{
    /// <summary>The record as it is, for entries whose keys are not known.</summary>
    public Record Entries => record;

    /// <summary>
    /// For records that are taken whole or not at all: an entry that is not readable fails with a <see cref="FormatException"/>.
    /// </summary>
    public static RecordReader Strict(Record record) =>
        new(record, damaged: static key => throw new FormatException($"The value of {key} is not readable."));

    public bool Has(string key) => record.ContainsKey(key);
    public bool Bool(string key, bool fallback) => Read(key, fallback, QVHelper.SafeBoolCast);
    public int Int(string key, int fallback) => Read(key, fallback, static value => QVHelper.SafeIntCast(value));
    public long Long(string key, long fallback) => Read(key, fallback, QVHelper.SafeLongCast);
    public double Double(string key, double fallback) => Read(key, fallback, QVHelper.SafeDoubleCast);
    public string? Text(string key, string? fallback = null) => Read(key, fallback, QVHelper.SafeStringCast);
    public Record? Record(string key) => record.GetValueOrDefault(key) as Record;
    public List<object?> List(string key) => record.GetValueOrDefault(key) as List<object?> ?? [];

    /// <summary>A record within this one; an empty one when it is missing.</summary>
    public RecordReader Part(string key)
    {
        var earlier = before;
        var part = Read(key, [], Json.AsRecord) ?? [];
        return new RecordReader(part, () => earlier?.Invoke()?.GetValueOrDefault(key) as Record, damaged);
    }

    public T Read<T>(string key, T fallback, Func<object?, T> convert)
    {
        if (!record.TryGetValue(key, out var value))
            return fallback;
        if (TryConvert(value, convert, out var read))
            return read;
        damaged?.Invoke(key);
        var isBefore = before?.Invoke() is { } earlier && earlier.TryGetValue(key, out value) && TryConvert(value, convert, out read);
        return isBefore ? read : default!;
    }

    static bool TryConvert<T>(object? value, Func<object?, T> convert, out T read)
    {
        try
        {
            read = convert(value);
            return true;
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            read = default!;
            return false;
        }
    }
}
