/*
 * Turns values into JSON text and back without reflection over their types. Write hands the value
 * to Append, which picks a form by runtime type and calls itself for whatever a list or dictionary
 * holds, all into one StringBuilder. Read walks the text with a single Utf8JsonReader, which
 * ReadValue moves forward by reference, and brings what goes wrong there down to FormatException.
 * TryReadRecord builds on Read and turns that failure into false. Both directions share one
 * nesting limit, and no state outlives a call.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.Json;

namespace Brinewake.Wire;

/// <summary>
/// The form in which all records are stored and sent: compact text, entries in insertion order, whole numbers as 64-bit
/// integers and decimals as doubles. Hashes are taken over this text, so its form never changes.
/// </summary>
public static class Json
{
    /// <summary>
    /// Holds for writer and reader alike, so that nesting far beyond what Read takes is not written
    /// either.
    /// </summary>
    const int DeepestNesting = 64;
    static readonly JsonReaderOptions readerOptions = new() { MaxDepth = DeepestNesting, AllowTrailingCommas = false };

    public static string Write(object? value)
    {
        var text = new StringBuilder();
        Append(text, value, 0);
        return text.ToString();
    }

    /// <summary>Reads a record, list, text, long, double, bool or none. Damaged text fails with a <see cref="FormatException"/>.</summary>
    public static object? Read(string text)
    {
        // Two kinds of failure become one here: JsonException for broken syntax or too deep
        // nesting, InvalidOperationException from GetString for an escaped half of a surrogate
        // pair. Callers need to catch only FormatException.
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), readerOptions);
            // The reader starts before the first token, and ReadValue expects to stand on one.
            // Empty text already fails here.
            reader.Read();
            var value = ReadValue(ref reader);
            // Only white space may follow the value: "1 2" fails instead of passing as 1.
            if (reader.Read())
                throw new FormatException("There is more text behind the value.");
            return value;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            throw new FormatException($"Not a readable record: {exception.Message}", exception);
        }
    }

    /// <summary>Reads a record; false for damaged text and for anything that is not a record.</summary>
    public static bool TryReadRecord(string? text, out Record record)
    {
        // Set before any check, so the caller holds an empty record and not null when the answer
        // is false.
        record = [];
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            // Valid JSON of another kind, such as "[1]" or "null", ends here without an exception.
            if (Read(text) is not Record read)
                return false;
            record = read;
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>The value as a record; anything else fails with a <see cref="FormatException"/>.</summary>
    public static Record AsRecord(object? value) => value as Record ?? throw new FormatException("A record was expected.");

    /// <summary>The value as a list; anything else fails with a <see cref="FormatException"/>.</summary>
    public static List<object?> AsList(object? value) => value as List<object?> ?? throw new FormatException("A list was expected.");

    /// <summary>Whether a failure tells that a document or a value in it is not what it should be.</summary>
    public static bool IsDamage(Exception exception) =>
        exception is FormatException or OverflowException or InvalidCastException or KeyNotFoundException or InvalidDataException;

    /// <summary>
    /// Expects the reader on the first token of a value and leaves it on the last one, the closing
    /// bracket for a record or list. The loops below rely on this when they read on.
    /// </summary>
    static object? ReadValue(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var record = new Record();
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    var key = reader.GetString()!;
                    reader.Read();
                    // A repeated key overwrites the value but keeps its first place:
                    // {"a":1,"b":2,"a":3} gives a = 3, then b = 2.
                    record[key] = ReadValue(ref reader);
                }
                return record;
            case JsonTokenType.StartArray:
                var list = new List<object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
                    list.Add(ReadValue(ref reader));
                return list;
            case JsonTokenType.String:
                return reader.GetString();
            case JsonTokenType.Number:
                // What does not fit a long exactly as written becomes a double: 5 is a long, 5.0
                // and 9223372036854775808 are doubles. Without the cast to object, the conditional
                // would widen each long to double.
                return reader.TryGetInt64(out var whole) ? whole : (object)reader.GetDouble();
            case JsonTokenType.True:
                return true;
            case JsonTokenType.False:
                return false;
            default:
                return null;
        }
    }

    /// <summary>
    /// The order of the cases matters: text is also enumerable and would become a list of letters,
    /// and a dictionary would become a list of its pairs.
    /// </summary>
    static void Append(StringBuilder text, object? value, int depth)
    {
        // The outermost value has depth 0, so one within 64 nested lists still passes and one
        // within 65 fails. A record that contains itself would otherwise exhaust the stack, which
        // cannot be caught.
        if (depth > DeepestNesting)
            throw new InvalidOperationException("A record is nested too deeply; does it contain itself?");
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string plain:
                AppendText(text, plain);
                break;
            case bool flag:
                text.Append(flag ? "true" : "false");
                break;
            // Kept apart from double, since widening first would turn 0.1f into
            // 0.10000000149011612.
            case float number:
                AppendNumber(text, number, float.IsFinite(number));
                break;
            // A whole double loses its point: 2.0 is written as 2, and Read gives it back as a
            // long.
            case double number:
                AppendNumber(text, number, double.IsFinite(number));
                break;
            // A boxed enum does not match the integer types below. HonorState.Dishonorable, for
            // example, becomes -1.
            case Enum named:
                text.Append(Convert.ToInt64(named, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture));
                break;
            // The invariant culture keeps the sign and the decimal point independent of the
            // machine's settings.
            case int or long or short or byte or uint or ulong or ushort or sbyte or decimal:
                text.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case Vector2 place:
                text.Append("{\"x\":");
                Append(text, place.X, depth);
                text.Append(",\"y\":");
                Append(text, place.Y, depth);
                text.Append('}');
                break;
            case System.Collections.IDictionary entries:
                AppendEntries(text, entries, depth);
                break;
            case System.Collections.IEnumerable items:
                var first = true;
                text.Append('[');
                foreach (var item in items)
                {
                    if (!first)
                        text.Append(',');
                    first = false;
                    Append(text, item, depth + 1);
                }
                text.Append(']');
                break;
            default:
                throw new InvalidOperationException($"{value.GetType().Name} has no place in a record.");
        }
    }

    static void AppendEntries(StringBuilder text, System.Collections.IDictionary entries, int depth)
    {
        var first = true;
        text.Append('{');
        foreach (System.Collections.DictionaryEntry entry in entries)
        {
            if (!first)
                text.Append(',');
            first = false;
            // Keys need not be text: the number 7 becomes "7". An enum as a key is written by its
            // name, unlike an enum as a value.
            AppendText(text, Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
            text.Append(':');
            Append(text, entry.Value, depth + 1);
        }
        text.Append('}');
    }

    /// <summary>The shortest digits that read back exactly; what is no number becomes none, since JSON has no word for it.</summary>
    static void AppendNumber(StringBuilder text, IFormattable number, bool isFinite) =>
        text.Append(isFinite ? number.ToString("R", CultureInfo.InvariantCulture) : "null");

    /// <summary>
    /// Only quotes, backslashes and control characters are escaped; letters beyond ASCII stay as
    /// they are. Escaping more would still read back the same, but would change the hashes.
    /// </summary>
    static void AppendText(StringBuilder text, string plain)
    {
        text.Append('"');
        for (var i = 0; i < plain.Length; i++)
        {
            var letter = plain[i];
            switch (letter)
            {
                case '"':
                    text.Append("\\\"");
                    break;
                case '\\':
                    text.Append("\\\\");
                    break;
                case '\n':
                    text.Append("\\n");
                    break;
                case '\r':
                    text.Append("\\r");
                    break;
                case '\t':
                    text.Append("\\t");
                    break;
                case < ' ':
                    text.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}");
                    break;
                // Both halves are copied at once, and i moves past the second, which would
                // otherwise be taken for a lone half. This case must stand before the next one.
                case >= '\ud800' and <= '\udfff' when i + 1 < plain.Length && char.IsSurrogatePair(letter, plain[i + 1]):
                    text.Append(letter).Append(plain[++i]);
                    break;
                case >= '\ud800' and <= '\udfff':
                    text.Append('\ufffd'); // half an emoji, which no reader takes
                    break;
                default:
                    text.Append(letter);
                    break;
            }
        }
        text.Append('"');
    }
}
