using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brinewake.Wire;

/// <summary>
/// Typed requests and answers as JSON. A member without a value is left out, since the game takes the presence of some as a yes;
/// a number may come as a text. What a form's constructor asks for must be there, unless it has a default or may be none.
/// </summary>
public static class Forms
{
    static readonly JsonSerializerOptions options = new(JsonSerializerDefaults.Web)
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        Converters = { new RecordForm(), new TextForm(), new TextsForm() },
        TypeInfoResolver = JsonTypeInfoResolver.Combine(KnownForms.Default, new DefaultJsonTypeInfoResolver()).WithAddedModifier(DemandMembers),
    };

    /// <summary>Others may get a part of it with more around it, and read nothing that is nested deeper than 64.</summary>
    static readonly JsonSerializerOptions ofRequests = new(options) { MaxDepth = 48 };

    /// <summary>Under which key a member travels.</summary>
    public static string KeyOf(string member) => JsonNamingPolicy.CamelCase.ConvertName(member);

    /// <summary>
    /// A form that the build has worked out takes every member for a parameter of its constructor. One that is only initialised may have come
    /// later, and an older game, which knows nothing of it, must still hear that it is too old. Without a list, though, that form would hold null.
    /// </summary>
    static void DemandMembers(JsonTypeInfo form)
    {
        foreach (var member in form.Properties.Where(static member => member.Set is not null))
        {
            member.IsRequired |= member.AssociatedParameter is { HasDefaultValue: false, IsNullable: false } asked
                && Nullable.GetUnderlyingType(asked.ParameterType) is null && !(asked.IsMemberInitializer && asked.ParameterType.IsValueType);
        }
    }

    public static string Write<T>(T form) => LongTexts.Write(form, options);

    /// <summary>Text that does not fit the form fails with a <see cref="FormatException"/>.</summary>
    public static T Read<T>(string text) => Read<T>(text, options);

    /// <summary>The same for what a game asks of the server.</summary>
    public static T ReadRequest<T>(string text) => Read<T>(text, ofRequests);

    static T Read<T>(string text, JsonSerializerOptions options)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text, options) ?? throw new FormatException($"No {typeof(T).Name} came.");
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or FormatException)
        {
            throw new FormatException($"Not a readable {typeof(T).Name}: {exception.Message}", exception);
        }
    }

    /// <summary>For what may be anybody's: false for text that does not fit the form.</summary>
    public static bool TryRead<T>(string text, [NotNullWhen(true)] out T? form)
    {
        try
        {
            form = Read<T>(text)!;
            return true;
        }
        catch (FormatException)
        {
            form = default;
            return false;
        }
    }

    /// <summary>The same for a record that has been read already.</summary>
    public static T Read<T>(Record record) => Read<T>(Json.Write(record));
}
