using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Brinewake.Wire;

/// <summary>A file that the server offers to games. Whoever needs a label needs all files that carry it.</summary>
public sealed partial record ContentFile(string Name, string Label, long Size, string Hash)
{
    /// <summary>Behind a file's name: this record, which tells whether the file came whole.</summary>
    public const string Manifest = ".manifest";
    const int LongestName = 100;

    public static ContentFile Of(string name, string label, ReadOnlySpan<byte> content) =>
        new(name, label, content.Length, Convert.ToHexString(SHA256.HashData(content)));

    /// <summary>Names become paths on the player's machine, so none may lead anywhere or stand for something else.</summary>
    public static bool IsName(string name) => name.Length <= LongestName && PlainName().IsMatch(name)
        && !name.EndsWith(Manifest, StringComparison.OrdinalIgnoreCase);

    public bool Fits(ReadOnlySpan<byte> content) => this == Of(Name, Label, content);

    [GeneratedRegex(@"\A[A-Za-z0-9_-]+(\.[A-Za-z0-9_-]+)*\z")]
    private static partial Regex PlainName();
}
