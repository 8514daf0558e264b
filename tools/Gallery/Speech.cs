using System.Globalization;

namespace Brinewake.Gallery;

/// <summary>The language of the screens.</summary>
static class Speech
{
    /// <summary>The name under which <see cref="LongWords"/> are asked for.</summary>
    public const string Long = "long";

    /// <summary>Held, since nothing else remembers how it was changed.</summary>
    static Localization? words;

    /// <summary>Speaks English again when there is no such language.</summary>
    public static void Choose(string? language)
    {
        Host.Current.Assets.Forget<Localization>(nameof(Localization));
        Localization.SystemLanguage = language is null or Long ? null : CultureInfo.GetCultureInfo(language);
        words = Localization.Current;
        if (language == Long)
            words.Rewrite(LongWords.Stretch);
    }
}
