namespace Brinewake.Wire;

/// <summary>Stores a PNG picture in place of the player's last one of this name. Whoever knows its address may see it.</summary>
public sealed record UploadFile(string CloudPath, string CloudFilename, byte[] Content) : ICall<UploadedFile>
{
    /// <summary>A picture of the largest size that does not pack at all.</summary>
    public const int LongestContent = 1_100_000;
    public const int LargestSide = 512;

    public static string Name => "file/upload";
}
