using System.Globalization;

namespace Brinewake.Wire;

/// <summary>
/// Reads the word lists, once and on any thread. A line that makes no sense costs only itself: a typing error must not silence the others.
/// </summary>
public static class FilterData
{
    static readonly Lazy<Dictionary<char, string>> confusables = new(static () => ReadConfusables(ReadLines("confusables")));
    static readonly Lazy<Spelling> spelling = new(LoadSpelling);
    static readonly Lazy<(Normalizer, ProfanityMatcher, WordFilter)> loaded = new(Load);
    static readonly Dictionary<string, Lazy<WordFilter>> languages = new(StringComparer.OrdinalIgnoreCase)
    {
        ["en"] = ListOf("English"), ["de"] = ListOf("German"), ["fr"] = ListOf("French"), ["es"] = ListOf("Spanish"), ["ru"] = ListOf("Russian"),
    };

    /// <summary>Signs with the letters of a to z for which they pass.</summary>
    internal static Dictionary<char, string> Confusables => confusables.Value;
    internal static Normalizer Normalizer => loaded.Value.Item1;
    internal static ProfanityMatcher Matcher => loaded.Value.Item2;

    /// <summary>What offends whoever reads it.</summary>
    internal static WordFilter Everywhere => loaded.Value.Item3;

    /// <summary>What offends in each single language, and may be harmless in the others.</summary>
    internal static IEnumerable<WordFilter> OfAllLanguages => languages.Values.Select(static words => words.Value);

    public static void EnsureLoaded() => _ = (loaded.Value, OfAllLanguages.Count());

    internal static WordFilter? OfLanguage(string code) => languages.GetValueOrDefault(code)?.Value;

    static (Normalizer, ProfanityMatcher, WordFilter) Load() => (
        new(Confusables, ReadLeet(ReadLines("leet"))),
        new([.. ReadLines("hardban"), .. ReadLines("strongroots")], ReadLines("allowlist")),
        new(ReadLines("Words.Everywhere"), spelling.Value));

    static Lazy<WordFilter> ListOf(string language) => new(() => new(ReadLines("Words." + language), spelling.Value));

    static Spelling LoadSpelling()
    {
        var looks = Confusables.Where(static sign => sign.Value.Length == 1);
        var sounds = ReadLeet(ReadLines("leet")).Concat(ReadLeet(ReadLines("russian")));
        return new(looks.Select(static sign => (sign.Key, sign.Value[0]))
            .Concat(sounds.SelectMany(static sign => sign.Value.Select(letter => (sign.Key, letter[0]))))
            .ToLookup(static one => one.Item1, static one => one.Item2));
    }

    static string[] ReadLines(string list)
    {
        using var stream = typeof(FilterData).Assembly.GetManifestResourceStream($"Moderation.{list}.txt")
            ?? throw new InvalidOperationException($"There is no word list \"{list}\".");
        using var reader = new StreamReader(stream);
        return EntriesOf(reader.ReadToEnd());
    }

    internal static string[] EntriesOf(string text) =>
        [.. text.Split(["\r\n", "\r", "\n"], default).Select(static line => StripComment(line).Trim()).Where(static line => line.Length > 0)];

    /// <summary>A "#" begins a comment after a blank, and at the start of a line before one. Otherwise it belongs to the word.</summary>
    static string StripComment(string line)
    {
        var trimmed = line.AsSpan().Trim();
        if (trimmed is "#" || (trimmed is ['#', var next, ..] && char.IsWhiteSpace(next)))
            return "";
        for (var i = 1; i < line.Length; i++)
        {
            if (line[i] == '#' && char.IsWhiteSpace(line[i - 1]))
                return line[..i];
        }
        return line;
    }

    /// <summary>Lines such as "0430 = a": the sign's number, and what it looks like.</summary>
    internal static Dictionary<char, string> ReadConfusables(IEnumerable<string> lines)
    {
        var signs = new Dictionary<char, string>();
        foreach (var (code, letters) in Pairs(lines))
        {
            if (ushort.TryParse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var sign))
                signs[(char)sign] = letters;
        }
        return signs;
    }

    /// <summary>Lines such as "1 = i, l": a sign, and the letters that it may stand for, the likeliest first.</summary>
    internal static Dictionary<char, string[]> ReadLeet(IEnumerable<string> lines)
    {
        var signs = new Dictionary<char, string[]>();
        foreach (var (sign, letters) in Pairs(lines))
        {
            if (letters.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } all)
                signs[sign[0]] = all;
        }
        return signs;
    }

    static IEnumerable<(string Key, string Value)> Pairs(IEnumerable<string> lines)
    {
        foreach (var line in lines)
        {
            var middle = line.IndexOf('=', StringComparison.Ordinal);
            if (middle > 0 && line[(middle + 1)..].Trim() is { Length: > 0 } value)
                yield return (line[..middle].Trim(), value);
        }
    }
}
