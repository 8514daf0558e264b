using System.Globalization;
using System.Text.Json;

namespace Brinewake.Engine;

/// <summary>
/// The preferences on the disk. Each entry has a line of its own, so that damage costs no more than that entry, and the file before
/// this one stays beside it to fill the gap.
/// </summary>
sealed class PreferencesFile(string folder)
{
    readonly string path = Path.Combine(folder, "preferences.json");
    readonly string earlierPath = Path.Combine(folder, "preferences.earlier.json");
    byte[] earlier = [];
    bool isWhole;

    public TimeSpan Delay { get; init; }

    /// <summary>Whether what was read is put together from a damaged file and the one before it.</summary>
    public bool IsPatched { get; private set; }

    /// <summary>
    /// Replaces the file; the content is on the disk when this returns. It needs nothing but the content, so a worker may do it while
    /// the game goes on.
    /// </summary>
    public void Write(byte[] content)
    {
        if (Delay > TimeSpan.Zero)
            Task.Delay(Delay).Wait();
        DurableFile.Write(path, content, isPrivate: true, keepsAs: isWhole ? earlierPath : null);
        isWhole = true;
    }

    /// <summary>Reads what can be read. A damaged file is set aside; what it lacks comes from the one before.</summary>
    public Dictionary<string, object> Read(out bool isDamaged)
    {
        var values = new Dictionary<string, object>();
        var content = Load(path);
        earlier = Load(earlierPath) ?? [];
        isDamaged = content is not null || earlier.Length > 0;
        if (content is not null)
        {
            var damage = ReadAll(content, values);
            isWhole = damage is null;
            if (isWhole)
            {
                isDamaged = false;
                return values;
            }
            IsPatched = true;
            ReadLines(content, values);
            DurableFile.SetAside(path, damage!);
        }
        foreach (var (key, value) in ReadEarlier())
            values.TryAdd(key, value);
        return values;
    }

    /// <summary>The values as they were one save before this run began.</summary>
    public Dictionary<string, object> ReadEarlier()
    {
        var values = new Dictionary<string, object>();
        if (earlier.Length > 0 && ReadAll(earlier, values) is not null)
            ReadLines(earlier, values);
        return values;
    }

    /// <summary>Each value stands behind a letter for its type, since JSON knows only one kind of number.</summary>
    public static byte[] Encode(Dictionary<string, object> values)
    {
        using var buffer = new MemoryStream();
        using (var writer = new Utf8JsonWriter(buffer, new JsonWriterOptions { Indented = true }))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in values)
            {
                writer.WritePropertyName(value switch
                {
                    bool => "b:",
                    int => "i:",
                    long => "l:",
                    float => "f:",
                    double => "d:",
                    _ => "s:",
                } + key);
                WriteValue(writer, value);
            }
            writer.WriteEndObject();
        }
        return buffer.ToArray();
    }

    static void WriteValue(Utf8JsonWriter writer, object value)
    {
        switch (value)
        {
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            case int number:
                writer.WriteNumberValue(number);
                break;
            case long number:
                writer.WriteNumberValue(number);
                break;
            case float number when float.IsFinite(number):
                writer.WriteNumberValue(number);
                break;
            case double number when double.IsFinite(number):
                writer.WriteNumberValue(number);
                break;
            case string text:
                writer.WriteStringValue(text);
                break;
            case IFormattable endless:
                writer.WriteStringValue(endless.ToString(null, CultureInfo.InvariantCulture));
                break;
        }
    }

    static byte[]? Load(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Host.Current.Log.Warning($"{Path.GetFileName(path)} cannot be read: {exception.Message}");
            return [];
        }
    }

    /// <summary>Reads until something is in the way, and tells what it was.</summary>
    static string? ReadAll(ReadOnlySpan<byte> content, Dictionary<string, object> values)
    {
        var last = "";
        try
        {
            var reader = new Utf8JsonReader(content);
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
                return "it does not begin as it should";
            string? damage = null;
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var key = reader.GetString()!;
                reader.Read();
                if (key.Length >= 2 && key[1] == ':' && ReadValue(ref reader, key[0]) is { } value)
                    values[last = key[2..]] = value;
                else
                {
                    reader.Skip();
                    damage ??= $"the value of {key} is of another kind";
                }
            }
            return damage;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            // The damage may have cut this value short.
            values.Remove(last);
            return exception.Message;
        }
    }

    static void ReadLines(ReadOnlySpan<byte> content, Dictionary<string, object> values)
    {
        foreach (var range in content.Split((byte)'\n'))
        {
            var entry = new Dictionary<string, object>();
            if (ReadAll([(byte)'{', .. content[range].TrimEnd(", \r"u8), (byte)'}'], entry) is not null)
                continue;
            foreach (var (key, value) in entry)
                values[key] = value;
        }
    }

    static object? ReadValue(ref Utf8JsonReader reader, char type) => (type, reader.TokenType) switch
    {
        ('s', JsonTokenType.String) => reader.GetString(),
        ('b', JsonTokenType.True) => true,
        ('b', JsonTokenType.False) => false,
        ('i', JsonTokenType.Number) when reader.TryGetInt32(out var number) => number,
        ('l', JsonTokenType.Number) when reader.TryGetInt64(out var number) => number,
        ('f', JsonTokenType.String) when float.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out var number) => number,
        ('d', JsonTokenType.String) when double.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out var number) => number,
        ('f', JsonTokenType.Number) when reader.TryGetSingle(out var number) => number,
        ('d', JsonTokenType.Number) when reader.TryGetDouble(out var number) => number,
        _ => null,
    };
}
