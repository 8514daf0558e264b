/*
 * Sends no members of its own; the answer pairs each picture's address with its file name.
 */
namespace Brinewake.Wire;

/// <summary>Asks where the player's own pictures lie.</summary>
public sealed record GetCustomPortraitUrls : ICall<GetCustomPortraitUrls.Answer>
{
    public static string Name => "GetCustomPortraitURLs";

    /// <summary>
    /// Forms.Read demands all three, so a player without pictures needs an empty list, not a
    /// missing one.
    /// </summary>
    public sealed record Answer(Dictionary<string, long> Statistics, Dictionary<string, string> Attributes, Portrait[] FileList);
    public sealed record Portrait(string DownloadUrl, string CloudFilename);
}
