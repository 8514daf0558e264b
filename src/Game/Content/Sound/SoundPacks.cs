/*
 * Builds seventy pack records on first use, one for each pairing of a language with a kind, and
 * keeps them in one shared list. A short code such as "sfx_military_german_female" identifies a
 * pack: lookups, the stored choice and the download check go by it, and gender, style and language
 * are read back out of its text. A change to how Code writes it must therefore reach the methods
 * that search it. The player's choice is stored as a code, not as a record, and is looked up again
 * at each use.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>The catalogue of sound packs, five for each of fourteen languages, and the one that the player has chosen.</summary>
public static class SoundPacks
{
    /// <summary>
    /// Has to equal what Code returns for the default style, English and an empty voice. This pack
    /// counts as built in and needs no download.
    /// </summary>
    public const string DefaultSoundPackShortCode = "sfx_default_english";
    const string SelectedKey = "spack_sel";
    const string Female = "_female";
    static List<Record>? dictSoundPacks;

    /// <summary>
    /// English stays first, since the catalogue's first record is the fallback when the stored
    /// choice matches no pack. Its code is null, so its records get no country entry.
    /// </summary>
    static readonly (SoundPackCountry Country, string? Code)[] languages =
    [
        (SoundPackCountry.English, null), (SoundPackCountry.British, "EN-UK"), (SoundPackCountry.German, "DE"), (SoundPackCountry.French, "FR"),
        (SoundPackCountry.Spanish, "ES"), (SoundPackCountry.Latinamspanish, "MX"), (SoundPackCountry.Italian, "IT"), (SoundPackCountry.Polish, "PL"),
        (SoundPackCountry.Portuguese, "PT"), (SoundPackCountry.Russian, "RU"), (SoundPackCountry.Turkish, "TR"), (SoundPackCountry.Japanese, "JA"),
        (SoundPackCountry.Chinese, "CN"), (SoundPackCountry.Vietnamese, "VI"),
    ];

    /// <summary>The packs of a language. An old machine has one voice only.</summary>
    static readonly (SoundPackStyle Style, string Voice)[] kinds =
    [
        (SoundPackStyle.Default, ""), (SoundPackStyle.Default, Female), (SoundPackStyle.Military, ""), (SoundPackStyle.Military, Female),
        (SoundPackStyle.Retro, ""),
    ];

    public static string SelectedSoundPackShortCode
    {
        get => PlayerPrefsWrapper.GetString(SelectedKey, DefaultSoundPackShortCode);
        set => PlayerPrefsWrapper.SetString(SelectedKey, value);
    }

    public static bool SelectedSoundPackIsDefault => SelectedSoundPackShortCode == DefaultSoundPackShortCode;

    public static bool IsActivePack(Record record) => GetSoundPackShortCode(record) == SelectedSoundPackShortCode;
    public static Record GetActiveSoundpackData() => GetSoundPack(SelectedSoundPackShortCode) ?? GetSoundPacks()[0];
    public static void SetActiveSoundpack(Record record) => SetActiveSoundpack(GetSoundPackShortCode(record) ?? DefaultSoundPackShortCode);
    public static void SetActiveSoundpack(string shortCode) => SelectedSoundPackShortCode = shortCode;

    /// <summary>
    /// Languages are the outer loop, so the five packs of a language stand together in the order of
    /// kinds. Callers get the cached list itself, and a change to it reaches all of them.
    /// </summary>
    public static List<Record> GetSoundPacks() => dictSoundPacks ??=
        [.. languages.SelectMany(static _ => kinds, static (language, kind) => Make(language.Country, language.Code, kind.Style, kind.Voice))];

    public static Record? GetSoundPack(string shortCode) => GetSoundPacks().Find(record => GetSoundPackShortCode(record) == shortCode);

    /// <summary>
    /// Retro has one voice, so gender is ignored there: Retro, German and Female give
    /// "sfx_retro_german". In the other styles Robot finds the same pack as Male.
    /// </summary>
    public static Record? GetSoundPack(SoundPackStyle style, SoundPackCountry country, SoundPackGender gender) =>
        GetSoundPack(Code(style, country, style != SoundPackStyle.Retro && gender == SoundPackGender.Female ? Female : ""));

    public static string? GetSoundPackShortCode(Record record) => record.GetValueOrDefault("shortCode") as string;
    public static string GetSoundPackName(Record record) =>
        record.GetValueOrDefault("name") is string name ? Texts.Of("Custom/" + name) : "NA";
    public static string GetSoundPackCountryCode(Record record) => record.GetValueOrDefault("country") as string ?? "EN";
    public static int GetSoundPackAssetVersion(Record record) => new RecordReader(record).Int("assetVersion", -1);

    /// <summary>
    /// Retro is tested first because its code has no voice ending and would otherwise count as
    /// male.
    /// </summary>
    public static SoundPackGender GetSoundPackGender(Record record) => GetSoundPackShortCode(record) switch
    {
        null => SoundPackGender.Male,
        var code when code.Contains("retro", StringComparison.Ordinal) => SoundPackGender.Robot,
        var code => code.EndsWith("female", StringComparison.Ordinal) ? SoundPackGender.Female : SoundPackGender.Male,
    };

    /// <summary>
    /// Find returns the enum's zero value when neither word is in the code, so Default has to keep
    /// the number 0.
    /// </summary>
    public static SoundPackStyle GetSoundPackStyle(Record record) =>
        Array.Find([SoundPackStyle.Military, SoundPackStyle.Retro], style => Names(record, style.ToString()));

    /// <summary>The longer word comes first: "latinamspanish" holds "spanish".</summary>
    public static SoundPackCountry GetSoundPackCountry(Record record) =>
        Enum.GetValues<SoundPackCountry>().OrderByDescending(static country => country.ToString().Length).FirstOrDefault(
            country => Names(record, country.ToString()));

    /// <summary>A few seconds that tell what the pack is like.</summary>
    public static SoundClip? GetSoundPackPreviewClip(Record record) =>
        record.GetValueOrDefault("preview") is string name ? Host.Current.Assets.Load<SoundClip>(PreviewSounds.Folder + name) : null;

    public static bool HasDownloadedPack(Record record) => GetSoundPackShortCode(record) is { } code && HasDownloadedPack(code);

    /// <summary>Whether the pack is on this machine. The built-in one always is.</summary>
    public static bool HasDownloadedPack(string shortCode) =>
        shortCode == DefaultSoundPackShortCode || ContentStore.Current.Holds(shortCode);

    public static bool HasLanguage(string languageCode) => GetSoundPacks().Exists(record => IsOf(record, languageCode));

    /// <summary>
    /// English records have no country entry to match, so EN is answered before the search.
    /// </summary>
    public static bool HasLanguagePackDownloaded(string languageCode) =>
        languageCode == "EN" || GetSoundPacks().Exists(record => IsOf(record, languageCode) && HasDownloadedPack(GetSoundPackShortCode(record)!));

    /// <summary>The pack that suits a player's language; the English one when there is none.</summary>
    public static string GetDefaultSoundPackShortCodeForLanguage(string languageCode)
    {
        var code = languageCode.ToUpperInvariant();
        // Latin American Spanish is only ever chosen by hand.
        var found = Array.Find(languages, language => language.Code == code && language.Country != SoundPackCountry.Latinamspanish);
        // Find returns an all-zero tuple when nothing matches, and country 0 is English. So "de"
        // gives "sfx_default_german", while "EN", "MX" and unknown codes give
        // "sfx_default_english".
        return Code(SoundPackStyle.Default, found.Country, "");
    }

    /// <summary>A pack of this language that is here already; else the one to begin with.</summary>
    public static Record? GetDownloadedSoundPackForCountry(SoundPackCountry country)
    {
        var ofCountry = GetSoundPacks().FindAll(record => GetSoundPackCountry(record) == country);
        // The first downloaded pack in catalogue order wins; when none is here, it is the default
        // style with the empty voice, which stands first in each language.
        return ofCountry.Find(HasDownloadedPack) ?? ofCountry.FirstOrDefault();
    }

    /// <summary>What must be downloaded before a pack can play.</summary>
    public static List<string> GetContentLabelsForDependencies(string shortCode)
    {
        // Four parts hold prefix, style, language and voice, and whatever follows them is dropped.
        // A code of three parts, such as "sfx_retro_german", stays whole.
        var label = string.Join('_', shortCode.Split('_').Take(4));
        return label == DefaultSoundPackShortCode ? [] : [label];
    }

    static bool IsOf(Record record, string languageCode) => record.GetValueOrDefault("country") as string == languageCode.ToUpperInvariant();
    static bool Names(Record record, string word) =>
        GetSoundPackShortCode(record)?.Contains(word.ToLowerInvariant(), StringComparison.Ordinal) == true;
    /// <summary>
    /// The enum members' names go straight into the code, so renaming one changes the codes that
    /// stored choices are compared with.
    /// </summary>
    static string Code(SoundPackStyle style, SoundPackCountry country, string voice) =>
        string.Create(CultureInfo.InvariantCulture, $"sfx_{style}_{country}{voice}").ToLowerInvariant();

    static Record Make(SoundPackCountry country, string? language, SoundPackStyle style, string voice)
    {
        var record = new Record
        {
            ["shortCode"] = Code(style, country, voice), ["name"] = "soundPackTitle_" + style, ["preview"] = "sfxPreview" + style,
        };
        if (language is not null)
            record["country"] = language;
        record["assetVersion"] = 1L;
        return record;
    }
}
