/*
 * Lets strings call QVHelper's encryption and decryption directly, adding no logic itself.
 */
namespace Quarvel.Corvane;

public static class StringExtensions
{
    public static string GetEncrypted(this string str) => QVHelper.GetEncrypted(str);
    public static string GetDecrypted(this string str) => QVHelper.GetDecrypted(str);
}
