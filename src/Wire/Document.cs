using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>
/// A value inside a form that stays the text that came, to the letter: hashes are taken over it, and no server needs to understand it.
/// </summary>
[JsonConverter(typeof(AsItCame))]
public readonly record struct Document(string Text)
{
    public static Document Of(Record record) => new(Json.Write(record));

    internal sealed class AsItCame : JsonConverter<Document>
    {
        public override Document Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            using var value = JsonDocument.ParseValue(ref reader);
            return new Document(value.RootElement.GetRawText());
        }

        public override void Write(Utf8JsonWriter writer, Document document, JsonSerializerOptions options)
        {
            if (!LongTexts.TrySetAside(writer, document.Text))
                writer.WriteRawValue(document.Text);
        }
    }
}
