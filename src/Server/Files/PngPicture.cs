using System.Buffers.Binary;

namespace Brinewake.Server.Files;

/// <summary>Looks at the head of a picture. Other games unpack it, so it must not promise more than they expect.</summary>
static class PngPicture
{
    const int WidthAt = 16;
    const int HeightAt = 20;
    const int HeadLength = 24;

    static readonly byte[] start = [0x89, .. "PNG\r\n"u8, 0x1A, 0x0A, 0, 0, 0, 13, .. "IHDR"u8];

    public static bool IsUpTo(int side, ReadOnlySpan<byte> content) => content.Length > HeadLength && content.StartsWith(start)
        && IsSide(content[WidthAt..], side) && IsSide(content[HeightAt..], side);

    static bool IsSide(ReadOnlySpan<byte> number, int most) =>
        BinaryPrimitives.ReadUInt32BigEndian(number) is > 0 and var side && side <= most;
}
