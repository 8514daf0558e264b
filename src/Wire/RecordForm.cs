using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>Lets a form carry a record whose members it does not know.</summary>
sealed class RecordForm : JsonConverter<Record>
{
    public override Record Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        using var value = JsonDocument.ParseValue(ref reader);
        return Json.AsRecord(Json.Read(value.RootElement.GetRawText()));
    }

    public override void Write(Utf8JsonWriter writer, Record record, JsonSerializerOptions options) =>
        writer.WriteRawValue(Json.Write(record));
}
