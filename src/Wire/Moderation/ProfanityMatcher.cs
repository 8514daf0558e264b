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
        return banned.SelectMany(word => Find(text, word, skeleton.IsReadable));
    }

    /// <summary>Whether this is harmless as it is written: "who're" is no disguise.</summary>
    public bool Allows(string written) => allowed.Contains(written, StringComparer.OrdinalIgnoreCase);

    /// <summary>The text with harmless words crossed out.</summary>
    string AllowMask(Skel skeleton)
    {
        var text = skeleton.Text.ToCharArray();
        foreach (var (start, length) in allowed.SelectMany(word => Find(skeleton.Text, word, skeleton.IsWithinWord)))
            text.AsSpan(start, length).Fill(Allowed);
        return new(text);
    }

    static IEnumerable<(int Start, int Length)> Find(string text, string word, Func<int, int, bool> counts)
    {
        for (var at = text.IndexOf(word, StringComparison.Ordinal); at >= 0; at = text.IndexOf(word, at + 1, StringComparison.Ordinal))
        {
            if (counts(at, word.Length))
                yield return (at, word.Length);
        }
    }
}
