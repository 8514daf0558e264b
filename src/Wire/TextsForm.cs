using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>Refuses lists in which a text is missing, which the compiler's own checks do not see.</summary>
sealed class TextsForm : JsonConverter<string[]>
{
    public override string[]? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var texts = JsonSerializer.Deserialize<List<string?>>(ref reader, options)!;
        return texts.Contains(null) ? throw new JsonException("A text is missing in a list.") : [.. texts!];
    }

    public override void Write(Utf8JsonWriter writer, string[] texts, JsonSerializerOptions options) =>
        JsonSerializer.Serialize<IReadOnlyList<string>>(writer, texts, options);
}
