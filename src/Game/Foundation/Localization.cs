using System.Globalization;
using System.Text.Json;

namespace Quarvel.Corvane;

/// <summary>
/// The texts of the chosen language, in Texts/(language)/(area)/(table).json. A term is "Table/Key"; those of General.json stand alone.
/// A term that no table has is noted once.
/// </summary>
public sealed class Localization
{
    const string Folder = "Texts";
    const string TermsWithoutTable = "General";
    public const string DefaultLanguage = "English";
    readonly Dictionary<string, string> texts = [];

    Localization(string language)
    {
        Language = language;
        Read(DefaultLanguage);
        if (language != DefaultLanguage)
            Read(language);
    }

    public static Localization Current => Host.Current.Assets.GetOrMake(nameof(Localization), static () => new Localization(DefaultLanguage));

    public string Language { get; }

    /// <summary>Two letters, such as "en".</summary>
    public string LanguageCode => Language == DefaultLanguage ? "en" : CultureInfo.GetCultures(CultureTypes.NeutralCultures)
        .FirstOrDefault(culture => culture.EnglishName == Language)?.TwoLetterISOLanguageName ?? "en";
    public bool IsRightToLeft => Language is "Arabic" or "Hebrew";

    /// <summary>The term's text, or none.</summary>
    public string? Translate(string term)
    {
        if (texts.TryGetValue(term, out var text))
            return text;
        Host.Current.Log.Missing($"There is no text \"{term}\".");
        return null;
    }

    void Read(string language)
    {
        var folder = Path.Combine(AppContext.BaseDirectory, Folder, language);
        if (!Directory.Exists(folder))
        {
            Host.Current.Log.Missing($"There are no texts for {language}.");
            return;
        }
        foreach (var file in Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var table = Path.GetFileNameWithoutExtension(file);
            var prefix = table == TermsWithoutTable ? "" : table + "/";
            try
            {
                foreach (var (key, text) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? [])
                    texts[prefix + key] = text;
            }
            catch (JsonException exception)
            {
                Host.Current.Log.Error($"{language}/{Path.GetFileName(file)} cannot be read: {exception.Message}");
            }
        }
    }
}
