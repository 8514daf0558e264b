using System.Globalization;

namespace Brinewake.Wire;

/// <summary>
/// Goes over the values of a record, either to read or to write them, so that each is named once, with its key and its form:
/// Wins = fields.NumberAsText("w", Wins). They are written in the order in which they are named.
/// </summary>
public sealed class StoredFields
{
    readonly RecordReader reader;
    readonly Record? written;

    StoredFields(RecordReader reader, Record? written) => (this.reader, this.written) = (reader, written);

    public static void Read(RecordReader reader, Action<StoredFields> visit) => visit(new StoredFields(reader, null));

    public static Record Write(Action<StoredFields> visit)
    {
        var record = new Record();
        visit(new StoredFields(default, record));
        return record;
    }

    public bool IsReading => written is null;

    /// <summary>Whether the record that is read has the key.</summary>
    public bool IsStored(string key) => IsReading && reader.Has(key);

    /// <summary>The keys of the record that is read, for those that are not known before.</summary>
    public IEnumerable<string> Keys => IsReading ? reader.Entries.Keys : [];

    /// <summary>The older key, when the record that is read has nothing else. Written is always the new one.</summary>
    public string Either(string key, string older) => IsStored(older) && !IsStored(key) ? older : key;

    public bool Switch(string key, bool value) => IsReading ? reader.Bool(key, value) : Put(key, value, value);
    public bool SwitchAsText(string key, bool value) =>
        IsReading ? reader.Bool(key, value) : Put(key, value, value ? bool.TrueString : bool.FalseString);

    /// <summary>Written as true, and only when it is not as usual.</summary>
    public bool RareSwitch(string key, bool value, bool usual = false) =>
        IsReading ? reader.Bool(key, value != usual) != usual : Put(key, value, true, value != usual);

    /// <summary>Set by the key alone, whatever its value says.</summary>
    public bool Mark(string key, bool value, object? form = null) =>
        IsReading ? value || reader.Has(key) : Put(key, value, form ?? 1L, value);

    public int Number(string key, int value) => IsReading ? reader.Int(key, value) : Put(key, value, (long)value);

    /// <summary>Left out when it is 0.</summary>
    public int RareNumber(string key, int value) => IsReading ? reader.Int(key, value) : Put(key, value, (long)value, value != 0);

    public long RareNumber(string key, long value) => IsReading ? reader.Long(key, value) : Put(key, value, value, value != 0);

    /// <summary>Left out when it is below the least that says something.</summary>
    public int NumberAsText(string key, int value, int least = int.MinValue) =>
        IsReading ? reader.Int(key, value) : Put(key, value, value.ToString(CultureInfo.InvariantCulture), value >= least);

    public long NumberAsText(string key, long value, long least = long.MinValue) =>
        IsReading ? reader.Long(key, value) : Put(key, value, value.ToString(CultureInfo.InvariantCulture), value >= least);

    /// <summary>Reads into the numbers that are there; they are left out when all of them together are 0.</summary>
    public void RareNumbers(string key, int[] values)
    {
        if (!IsReading)
        {
            if (values.Sum(static number => (long)number) != 0)
                written![key] = values.Select(static object? (number) => (long)number).ToList();
            return;
        }
        var stored = reader.Read(key, null, Numbers) ?? reader.List(key).ConvertAll(Tolerantly);
        stored[..Math.Min(stored.Count, values.Length)].CopyTo(values);

        static List<int>? Numbers(object? list) => Json.AsList(list).ConvertAll(static item => QVHelper.SafeIntCast(item));

        static int Tolerantly(object? item) => new RecordReader(new() { ["n"] = item }).Int("n", 0);
    }

    public T Choice<T>(string key, T value) where T : struct, Enum =>
        IsReading ? (T)Enum.ToObject(typeof(T), reader.Int(key, ToNumber(value))) : Put(key, value, (long)ToNumber(value));

    public T RareChoice<T>(string key, T value) where T : struct, Enum =>
        IsReading ? Choice(key, value) : Put(key, value, (long)ToNumber(value), ToNumber(value) != 0);

    public string? Text(string key, string? value) => IsReading ? reader.Text(key, value) : Put(key, value, value);

    /// <summary>Left out when it is empty.</summary>
    public string? RareText(string key, string? value) =>
        IsReading ? reader.Text(key, value) : Put(key, value, value, !string.IsNullOrEmpty(value));

    /// <summary>A value of any other form. Where it cannot be read and the conversion has no failed value, the old one stays.</summary>
    public T Value<T>(string key, T value, Func<object?, T> read, Func<T, object?> write) =>
        IsReading ? reader.Read(key, value, read) ?? value : Put(key, value, write(value));

    /// <summary>Left out when there is none.</summary>
    public T? RareValue<T>(string key, T? value, Func<object?, T?> read, Func<T, object?> write) where T : class =>
        IsReading ? reader.Read(key, value, read) : Put(key, value, value is null ? null : write(value), value is not null);

    /// <summary>A record within this one, left out while it is empty. One that is missing is not read.</summary>
    public void Part(string key, Action<StoredFields> visit)
    {
        if (IsStored(key))
            Read(reader.Part(key), visit);
        else if (!IsReading && Write(visit) is { Count: > 0 } part)
            written![key] = part;
    }

    /// <summary>What others add to the record; it is never written.</summary>
    public T Added<T>(string key, T value, Func<object?, T> read) => IsReading ? reader.Read(key, value, read) : value;

    T Put<T>(string key, T value, object? form, bool isWritten = true)
    {
        if (isWritten)
            written![key] = form;
        return value;
    }

    static int ToNumber<T>(T choice) where T : struct, Enum => Convert.ToInt32(choice, CultureInfo.InvariantCulture);
}
