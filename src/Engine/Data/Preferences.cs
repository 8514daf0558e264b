using System.Globalization;
using System.Text.Json;

namespace Brinewake.Engine;

/// <summary>
/// Small typed values by key: texts, booleans, whole and decimal numbers. They are on the disk when <see cref="Save"/> returns, and
/// at the end of the frame in any case.
/// A damaged file is set aside, and what can be read of it is kept.
/// </summary>
public sealed class Preferences
{
    const string FileName = "preferences.json";
    readonly Dictionary<string, object> values = [];
    readonly string? folder;
    bool isChanged;
    bool isRead;
    bool isRefused;
    bool isHeldBack;

    internal Preferences(string? folder) => this.folder = folder;

    /// <summary>The folder for files of the game's own; none when the run keeps everything in memory.</summary>
    public string? Folder => folder;

    string FilePath => Path.Combine(folder!, FileName);

    public bool Has(string key) => Values.ContainsKey(key);

    /// <summary>The value, when it is of this type.</summary>
    public T Get<T>(string key, T fallback) where T : notnull => Values.TryGetValue(key, out var value) && value is T typed ? typed : fallback;

    public void Set<T>(string key, T value) where T : notnull
    {
        if (value is not (string or bool or int or long or float or double))
            throw new ArgumentException($"A {typeof(T).Name} cannot be kept in the preferences.");
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        isChanged = true;
    }

    public void Delete(string key) => isChanged |= Values.Remove(key);

    public void DeleteAll()
    {
        isChanged |= Values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes the changes. A disk that refuses is logged, and the next call tries again.</summary>
    public void Save()
    {
        if (!isChanged || folder is null || isHeldBack)
            return;
        try
        {
            DurableFile.Write(FilePath, Write());
            isChanged = isRefused = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            isRefused = true;
            Host.Current.Log.Error($"The preferences could not be saved: {exception.Message}");
        }
    }

    /// <summary>Saves at the end of these changes, whoever asks for it in between: after a crash all of them are there, or none.</summary>
    public void SaveTogether(Action changes)
    {
        var isFirst = !isHeldBack;
        isHeldBack = true;
        try
        {
            changes();
        }
        finally
        {
            isHeldBack = !isFirst;
            Save();
        }
    }

    /// <summary>Nobody needs to think of saving a small change. A disk that refuses is not asked in every frame.</summary>
    internal void EndFrame()
    {
        if (!isRefused)
            Save();
    }

    Dictionary<string, object> Values
    {
        get
        {
            if (isRead)
                return values;
            isRead = true;
            if (folder is not null && File.Exists(FilePath))
                Read();
            return values;
        }
    }

    /// <summary>Each value stands behind a letter for its type, since JSON knows only one kind of number.</summary>
    byte[] Write()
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
            writer.WriteEndObject();
        }
        return buffer.ToArray();
    }

    void Read()
    {
        try
        {
            var reader = new Utf8JsonReader(File.ReadAllBytes(FilePath));
            if (!reader.Read() || reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("it does not begin as it should");
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var key = reader.GetString()!;
                if (!reader.Read())
                    break;
                if (key.Length >= 2 && key[1] == ':' && ReadValue(ref reader, key[0]) is { } value)
                    values[key[2..]] = value;
                else
                    reader.Skip();
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            // Otherwise the next save would replace what nobody has read.
            isChanged = values.Count > 0;
            DurableFile.SetAside(FilePath, exception.Message);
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
