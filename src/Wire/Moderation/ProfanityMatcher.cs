namespace Brinewake.Wire;

/// <summary>Finds banned letters anywhere in a text, except within harmless words that happen to hold them.</summary>
sealed class ProfanityMatcher(IEnumerable<string> banned, IEnumerable<string> allowed)
{
    const char Allowed = '~';
    readonly string[] banned = [.. banned.Distinct()];
    readonly string[] allowed = [.. allowed.Distinct()];

    public bool ContainsBad(Skel skeleton) => FindBadSpans(skeleton).Any();

    public IEnumerable<(int Start, int Length)> FindBadSpans(Skel skeleton)
    {
        var text = AllowMask(skeleton);
        return banned.SelectMany(word => Find(skeleton, text, word)).Where(span => skeleton.IsReadable(span.Start, span.Length));
    }

    /// <summary>Whether this is harmless as it is written: "who're" is no disguise.</summary>
    public bool Allows(string written) => allowed.Contains(written, StringComparer.OrdinalIgnoreCase);

    /// <summary>The text with harmless words crossed out.</summary>
    string AllowMask(Skel skeleton)
    {
        var text = skeleton.Text.ToCharArray();
        foreach (var (start, length) in allowed.SelectMany(word => Find(skeleton, skeleton.Text, word)))
        {
            if (skeleton.IsWithinWord(start, length))
                text.AsSpan(start, length).Fill(Allowed);
        }
        return new(text);
    }

    static IEnumerable<(int Start, int Length)> Find(Skel skeleton, string text, string word)
    {
        for (var at = text.IndexOf(word[0], StringComparison.Ordinal); at >= 0; at = text.IndexOf(word[0], at + 1))
        {
            if (FindEnd(skeleton, text, at, word) is { } end)
                yield return (at, end - at);
        }
    }

    /// <summary>Where a word ends that begins here. Its letters may be drawn out: "fuuuck".</summary>
    static int? FindEnd(Skel skeleton, string text, int start, string word)
    {
        var end = start;
        for (var i = 0; i < word.Length; i++)
        {
            if (end == text.Length || text[end++] != word[i])
                return null;
            while ((i + 1 == word.Length || word[i + 1] != word[i]) && end < text.Length && text[end] == word[i] && skeleton.IsWithinWord(end - 1, 2))
                end++;
        }
        return end;
    }
}
