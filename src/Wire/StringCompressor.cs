using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Brinewake.Wire;

/// <summary>Texts zipped for the way: Base64 of the text's length in bytes followed by a gzip stream.</summary>
public static class StringCompressor
{
    /// <summary>No record comes near this; a peer that claims more is refused before anything is allocated.</summary>
    public const int LongestText = 16 * 1024 * 1024;

    /// <summary>
    /// What others say of a player is shorter, unzipped. A few thousand letters could else unfold into megabytes, and hold up whoever reads them for
    /// seconds.
    /// </summary>
    public const int LongestOfOthers = 16 * 1024;

    /// <summary>The same for a whole career. Half of one takes 50 KB when each counter has eight digits.</summary>
    public const int LongestCareer = 128 * 1024;

    public static string CompressString(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        using var zipped = new MemoryStream();
        zipped.Write(new byte[sizeof(int)]);
        using (var gzip = new GZipStream(zipped, CompressionLevel.Optimal, leaveOpen: true))
            gzip.Write(bytes);
        var buffer = zipped.GetBuffer().AsSpan(0, (int)zipped.Length);
        BinaryPrimitives.WriteInt32LittleEndian(buffer, bytes.Length);
        return Convert.ToBase64String(buffer);
    }

    /// <summary>A text that is not what it says fails with a <see cref="FormatException"/> or <see cref="InvalidDataException"/>.</summary>
    public static string DecompressString(string compressedText, int longest = LongestText)
    {
        var zipped = Convert.FromBase64String(compressedText);
        if (zipped.Length < sizeof(int))
            throw new FormatException("A zipped text is too short to hold its length.");
        var length = BinaryPrimitives.ReadInt32LittleEndian(zipped);
        if (length < 0 || length > longest)
            throw new InvalidDataException($"A zipped text claims {length} bytes.");
        var bytes = new byte[length];
        using var gzip = new GZipStream(new MemoryStream(zipped, sizeof(int), zipped.Length - sizeof(int)), CompressionMode.Decompress);
        if (gzip.ReadAtLeast(bytes, length, throwOnEndOfStream: false) != length || gzip.ReadByte() >= 0)
            throw new InvalidDataException("A zipped text is not as long as it says.");
        return Encoding.UTF8.GetString(bytes);
    }
}
