namespace Brinewake.Server.Talk;

/// <summary>What somebody has said, and when, in unix milliseconds. The server never reads the text.</summary>
public sealed record Said(long Order, string Id, string? Player, long At, string Text)
{
    const int Longest = 16 * 1024;

    public static void Check(string text)
    {
        if (text.Length is 0 or > Longest)
            throw new FormatException($"One says 1 to {Longest} letters at once.");
    }
}
