namespace Brinewake.Wire;

/// <summary>Finds bad words in names, also disguised ones. Game and server ask here.</summary>
public static class NameGuard
{
    public static bool IsBadName(string? name) => !string.IsNullOrEmpty(name)
        && (FilterData.Normalizer.Variants(name).Any(FilterData.Matcher.ContainsBad) || FilterData.Words.Find(name).Any());
}
