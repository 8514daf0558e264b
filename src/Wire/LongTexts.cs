using System.Text.Json;

namespace Brinewake.Wire;

/// <summary>
/// Long documents wait here while their form is written, and then take the places of their marks. On their way through the writer, each
/// would leave buffers of its size behind on whatever thread it was written.
/// </summary>
static class LongTexts
{
    const int Long = 16 * 1024;

    /// <summary>No JSON contains it: within a text it would be escaped.</summary>
    const char Mark = '\u0001';

    [ThreadStatic]
    static List<string>? aside;

    public static bool TrySetAside(Utf8JsonWriter writer, string text)
    {
        if (text.Length < Long || aside is null)
            return false;
        aside.Add(text);
        writer.WriteRawValue([(byte)Mark], skipInputValidation: true);
        return true;
    }

    public static string Write<T>(T form, JsonSerializerOptions options)
    {
        var outer = aside;
        aside = [];
        try
        {
            var text = JsonSerializer.Serialize(form, options);
            return aside.Count == 0 ? text : Join(text.Split(Mark), aside);
        }
        finally
        {
            aside = outer;
        }
    }

    /// <summary>From an array, the result is made in one piece.</summary>
    static string Join(string[] between, List<string> texts) =>
        string.Concat([.. between.Zip([.. texts, ""]).SelectMany(static pair => new[] { pair.First, pair.Second })]);
}
