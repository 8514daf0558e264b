using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>Refuses texts with a zero in them: no game writes one, and PostgreSQL takes none, so a name with one would break each call.</summary>
sealed class TextForm : JsonConverter<string>
{
    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.GetString() is { } text && text.Contains('\0') ? throw new JsonException("A text has a zero in it.") : reader.GetString();

    public override void Write(Utf8JsonWriter writer, string text, JsonSerializerOptions options) => writer.WriteStringValue(text);

    // Without these two, keys are only read once the process has read some other form by reflection.
    public override string ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        Read(ref reader, type, options)!;

    public override void WriteAsPropertyName(Utf8JsonWriter writer, string text, JsonSerializerOptions options) => writer.WritePropertyName(text);
}
