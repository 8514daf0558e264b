using System.Globalization;

public static partial class QVHelper
{
    /// <summary>"2.1.948" as 21948, so that versions compare as numbers. Fewer than three parts give 0.</summary>
    public static int GetIntAppVersion(string version)
    {
        var parts = version.Split('.');
        return parts.Length < 3 ? 0 : int.Parse(parts[0] + parts[1] + parts[2].PadLeft(3, '0'), NumberStyles.None, invariant);
    }

    public static string EscapeURL(string url) => Uri.EscapeDataString(url);

    public static string EasyEncryption(string source, string code) => Shift(source, code, 1);
    public static string EasyDecryption(string source, string code) => Shift(source, code, -1);

    static string Shift(string source, string code, int way) => string.Create(source.Length, (source, code, way), static (shifted, from) =>
    {
        for (var i = 0; i < shifted.Length; i++)
            shifted[i] = unchecked((char)(from.source[i] + (from.way * from.code[i % from.code.Length])));
    });
}
