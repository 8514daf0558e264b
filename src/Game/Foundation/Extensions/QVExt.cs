/*
 * Encodes text as UTF-8 bytes, without a byte order mark.
 */
using System.Text;

namespace Quarvel.Corvane;

public static class QVExt
{
    public static byte[] GetUTF8EncodedBytes(string s) => Encoding.UTF8.GetBytes(s);
}
