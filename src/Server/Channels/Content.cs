namespace Brinewake.Server.Channels;

/// <summary>What somebody says. The server never reads it.</summary>
public sealed record Content(string Text)
{
    public const int Longest = 16 * 1024;

    public static void Check(string text)
    {
        if (text.Length is 0 or > Longest)
            throw new FormatException($"A message has up to {Longest} letters.");
    }
}
