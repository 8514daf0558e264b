using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Server.Rooms;

/// <summary>
/// Which waiting rooms a seeker would enter, such as "C9 = 1 AND (C0 > 8 OR C1 &lt;> 'somebody')". A property that a room lacks, or that is
/// of another type, fits nothing. An empty filter fits every room.
/// </summary>
public sealed partial class RoomFilter
{
    const int LongestText = 1000;
    const int DeepestNesting = 20;

    readonly string text;
    readonly Predicate<Record> condition = static _ => true;
    Match part;
    int depth;

    /// <summary>A text that is no filter fails with a <see cref="FormatException"/>.</summary>
    public RoomFilter(string text)
    {
        this.text = text;
        if (text.Length > LongestText)
            throw new FormatException("The filter is too long.");
        part = Parts().Match(text);
        if (!IsAtEnd)
            condition = ReadAny();
        if (!IsAtEnd)
            throw Damage();
    }

    public bool Fits(Record properties) => condition(properties);

    bool IsAtEnd => part.Success && part.Length == part.Groups["space"].Length;

    Predicate<Record> ReadAny()
    {
        var condition = ReadAll();
        while (TryTake("OR"))
            condition = Either(condition, ReadAll());
        return condition;
    }

    Predicate<Record> ReadAll()
    {
        var condition = ReadOne();
        while (TryTake("AND"))
            condition = Both(condition, ReadOne());
        return condition;
    }

    Predicate<Record> ReadOne()
    {
        if (!TryTake("("))
            return ReadComparison();
        if (++depth > DeepestNesting)
            throw Damage();
        var condition = ReadAny();
        depth--;
        return TryTake(")") ? condition : throw Damage();
    }

    Predicate<Record> ReadComparison()
    {
        var name = Take("name");
        var sign = Take("sign");
        object value = part.Groups["number"].Success ? long.Parse(Take("number"), CultureInfo.InvariantCulture) : Take("text");
        return room => Compare(room.GetValueOrDefault(name), value) is { } order && sign switch
        {
            "=" => order == 0,
            "<>" or "!=" => order != 0,
            "<" => order < 0,
            "<=" => order <= 0,
            ">" => order > 0,
            _ => order >= 0,
        };
    }

    string Take(string kind)
    {
        var taken = part.Groups[kind];
        if (!taken.Success)
            throw Damage();
        part = part.NextMatch();
        return taken.Value;
    }

    bool TryTake(string word)
    {
        if (!part.Groups["word"].Value.Equals(word, StringComparison.OrdinalIgnoreCase))
            return false;
        part = part.NextMatch();
        return true;
    }

    FormatException Damage() => new($"Not a filter, from \"{text[Math.Min(part.Index, text.Length)..]}\" on.");

    static int? Compare(object? left, object right) => (left, right) switch
    {
        (long one, long two) => one.CompareTo(two),
        (string one, string two) => string.CompareOrdinal(one, two),
        _ => null,
    };

    static Predicate<Record> Either(Predicate<Record> one, Predicate<Record> two) => room => one(room) || two(room);
    static Predicate<Record> Both(Predicate<Record> one, Predicate<Record> two) => room => one(room) && two(room);

    [GeneratedRegex("""
        \G(?<space>\s*)(?:(?<word>AND\b|OR\b|[()])|(?<name>[A-Za-z_]\w*)|(?<number>-?[0-9]{1,18}\b)|(?<sign><=|>=|<>|!=|[=<>])
        |'(?<text>[^']*)'|"(?<text>[^"]*)"|$)
        """, RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace | RegexOptions.CultureInvariant)]
    private static partial Regex Parts();
}
