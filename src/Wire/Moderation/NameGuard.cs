namespace Brinewake.Wire;

/// <summary>
/// Finds bad words in names, also disguised ones. Game and server ask here. People of all languages read a name, so each list counts.
/// </summary>
public static class NameGuard
{
    public static bool IsBadName(string? name) => !string.IsNullOrEmpty(name)
        && (FilterData.Normalizer.Variants(name).Any(FilterData.Matcher.ContainsBad)
            || FilterData.OfAllLanguages.Append(FilterData.Everywhere).Any(words => words.Find(name).Any()));
}
