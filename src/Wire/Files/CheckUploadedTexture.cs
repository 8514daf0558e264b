namespace Brinewake.Wire;

/// <summary>Has a picture looked at that was uploaded. One that may be shown takes the place of the player's last one.</summary>
public sealed record CheckUploadedTexture(string Filename, bool UseItem = false) : ICall<CheckUploadedTexture.Answer>
{
    public static string Name => "CheckUploadedTexture";

    /// <param name="StatusMessage">"ok", "error" with its code when it could not be looked at, or "fail" with the cause when it may not be shown.</param>
    public sealed record Answer(string StatusMessage, Dictionary<string, long> Statistics, string? ErrorCode = null, string? FailCause = null);
}
