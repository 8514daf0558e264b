namespace Brinewake.Wire;

/// <summary>
/// Reads a stored record key by key. A missing key keeps the default; one that is not readable gets the conversion's failed value,
/// so that a single damaged entry never costs the others.
/// </summary>
public readonly struct RecordReader(Record record)
{
    public bool Has(string key) => record.ContainsKey(key);
    public bool Bool(string key, bool fallback) => Read(key, fallback, QVHelper.SafeBoolCast);
    public int Int(string key, int fallback) => Read(key, fallback, static value => QVHelper.SafeIntCast(value));
    public long Long(string key, long fallback) => Read(key, fallback, QVHelper.SafeLongCast);
    public float Float(string key, float fallback) => Read(key, fallback, QVHelper.SafeFloatCast);
    public double Double(string key, double fallback) => Read(key, fallback, QVHelper.SafeDoubleCast);
    public string? Text(string key, string? fallback = null) => Read(key, fallback, QVHelper.SafeStringCast);
    public Record? Record(string key) => record.GetValueOrDefault(key) as Record;
    public List<object?> List(string key) => record.GetValueOrDefault(key) as List<object?> ?? [];

    public T Read<T>(string key, T fallback, Func<object?, T> convert)
    {
        if (!record.TryGetValue(key, out var value))
            return fallback;
        try
        {
            return convert(value);
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            return default!;
        }
    }
}
