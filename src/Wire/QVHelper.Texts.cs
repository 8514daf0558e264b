using System.Globalization;

public static partial class QVHelper
{
    const string ScramblerKey = "wake";

    /// <summary>"2.1.948" as 21948, so that versions compare as numbers. What is no version gives 0.</summary>
    public static int GetIntAppVersion(string version)
    {
        var parts = version.Split('.');
        return parts.Length >= 3 && int.TryParse(parts[0] + parts[1] + parts[2].PadLeft(3, '0'), NumberStyles.None, invariant, out var number)
            ? number : 0;
    }

    public static string EscapeURL(string url) => Uri.EscapeDataString(url);

    public static string EasyEncryption(string source, string code) => Shift(source, code, 1);
    public static string EasyDecryption(string source, string code) => Shift(source, code, -1);

    /// <summary>Scrambles a message on its way. It keeps nothing secret; applying it twice gives the text back.</summary>
    public static string GetEncrypted(string decryptedString) => string.Create(decryptedString.Length, decryptedString, static (scrambled, text) =>
    {
        for (var i = 0; i < scrambled.Length; i++)
            scrambled[i] = (char)(text[i] ^ ScramblerKey[i % ScramblerKey.Length]);
    });

    public static string GetDecrypted(string encryptedString) => GetEncrypted(encryptedString);

    static string Shift(string source, string code, int way) => string.Create(source.Length, (source, code, way), static (shifted, from) =>
    {
        for (var i = 0; i < shifted.Length; i++)
            shifted[i] = unchecked((char)(from.source[i] + (from.way * from.code[i % from.code.Length])));
    });
}
