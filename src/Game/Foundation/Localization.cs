using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>
/// The texts of the chosen language, in Texts/(language)/(area)/(table).json. A term is "Table/Key"; those of General.json stand alone.
/// A folder makes a language; what it lacks shows in English. A term that no table has is noted once.
/// </summary>
public sealed class Localization
{
    const string TermsWithoutTable = "General";
    const string ChosenKey = "language";
    static readonly CultureInfo english = CultureInfo.GetCultureInfo("en");
    readonly Dictionary<string, string> texts = [];
    readonly CultureInfo language;

    Localization(CultureInfo language)
    {
        this.language = language;
        Culture = WithVisibleGroups(SystemLanguage is { } system && system.TwoLetterISOLanguageName == LanguageCode ? system : language);
        Read(english);
        if (!language.Equals(english))
            Read(language);
    }

    /// <summary>Raised when the player has chosen another language: what shows words must be made anew.</summary>
    public static event Action? Changed;

    public static Localization Current => Host.Current.Assets.GetOrMake(nameof(Localization), static () => new Localization(FindLanguage()));

    /// <summary>What those read who have chosen nothing. Only the program itself names it, so tools and tests speak English everywhere.</summary>
    public static CultureInfo? SystemLanguage { get; set; }

    /// <summary>The codes of all languages that have texts.</summary>
    public static IReadOnlyList<string> LanguageCodes
    {
        get
        {
            var folders = Directory.EnumerateDirectories(Folder).Select(Path.GetFileName).ToHashSet();
            return [.. CultureInfo.GetCultures(CultureTypes.NeutralCultures)
                .Where(culture => folders.Contains(culture.EnglishName)).Select(static culture => culture.Name)];
        }
    }

    /// <summary>Two letters, such as "en".</summary>
    public string LanguageCode => language.TwoLetterISOLanguageName;

    /// <summary>How its readers write figures and order words. Who reads the system's language does it as in his region.</summary>
    public CultureInfo Culture { get; }
    public bool IsRightToLeft => language.TextInfo.IsRightToLeft;

    static string Folder => Path.Combine(AppContext.BaseDirectory, "Texts");

    /// <summary>A language as its own speakers call it, so that whoever took a wrong one finds back.</summary>
    public static string NameOf(string code)
    {
        var culture = CultureInfo.GetCultureInfo(code);
        return culture.TextInfo.ToUpper(culture.NativeName[0]) + culture.NativeName[1..];
    }

    /// <summary>Changes the language from now on. One that has no texts changes nothing.</summary>
    public static void Choose(string code)
    {
        if (code == Current.LanguageCode || !LanguageCodes.Contains(code))
            return;
        PlayerPrefsWrapper.SetString(ChosenKey, code);
        PlayerPrefsWrapper.Save();
        Host.Current.Assets.Forget<Localization>(nameof(Localization));
        Changed?.Invoke();
    }

    /// <summary>Whoever deletes all that is stored still leaves this computer the language in which it is read.</summary>
    public static void KeepThrough(Action deletion)
    {
        var chosen = PlayerPrefsWrapper.GetString(ChosenKey, "");
        deletion();
        if (chosen.Length > 0)
            PlayerPrefsWrapper.SetString(ChosenKey, chosen);
    }

    /// <summary>Passes all texts through a change, for trials with other words than ours.</summary>
    public void Rewrite(Func<string, string> change)
    {
        foreach (var (term, text) in texts)
            texts[term] = change(text);
    }

    /// <summary>The term's text, or none.</summary>
    public string? Translate(string term)
    {
        var text = Find(term);
        if (text is null)
            Host.Current.Log.Missing($"There is no text \"{term}\" in any {TableOf(term)}.json of Texts/English.");
        return text;
    }

    /// <summary>The same for what may be newer than our texts, such as an adornment that the server brings.</summary>
    public string? Find(string term) => texts.GetValueOrDefault(term);

    static string TableOf(string term) =>
        term.Contains('/', StringComparison.Ordinal) ? term[..term.IndexOf('/', StringComparison.Ordinal)] : TermsWithoutTable;

    /// <summary>A region, such as Austria, reads its language.</summary>
    static CultureInfo FindLanguage()
    {
        var chosen = PlayerPrefsWrapper.GetString(ChosenKey, "");
        var wanted = chosen.Length > 0 ? CultureInfo.GetCultureInfo(chosen) : SystemLanguage ?? english;
        while (wanted.Name.Length > 0 && !Directory.Exists(FolderOf(wanted)))
            wanted = wanted.Parent;
        return wanted.Name.Length > 0 ? wanted : english;
    }

    static string FolderOf(CultureInfo language) => Path.Combine(Folder, language.EnglishName);

    /// <summary>French parts thousands by so narrow a space that condensed letters close it.</summary>
    static CultureInfo WithVisibleGroups(CultureInfo culture)
    {
        const string narrow = "\u202F", usual = "\u00A0";
        if (culture.NumberFormat.NumberGroupSeparator != narrow)
            return culture;
        var clear = (CultureInfo)culture.Clone();
        clear.NumberFormat.NumberGroupSeparator = usual;
        return clear;
    }

    void Read(CultureInfo language)
    {
        foreach (var file in Directory.EnumerateFiles(FolderOf(language), "*.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var table = Path.GetFileNameWithoutExtension(file);
            var prefix = table == TermsWithoutTable ? "" : table + "/";
            try
            {
                foreach (var (key, text) in Json.AsRecord(Json.Read(File.ReadAllText(file))))
                    texts[prefix + key] = (string)text!;
            }
            catch (Exception exception) when (Json.IsDamage(exception))
            {
                Host.Current.Log.Error($"{language.EnglishName}/{Path.GetFileName(file)} cannot be read: {exception.Message}");
            }
        }
    }
}
