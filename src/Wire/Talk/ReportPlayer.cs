namespace Brinewake.Wire;

/// <summary>Tells the people behind the server that somebody behaves badly.</summary>
/// <param name="Words">What the reporter writes about it.</param>
/// <param name="ChannelId">Where the post stands, if it is about one; the server knows what was said before it.</param>
/// <param name="History">What was said in a match, as the reporter's game tells it.</param>
public sealed record ReportPlayer(string PlayerId, string Words, string? ChannelId = null, string? MessageId = null, string? History = null)
    : ICall<Done>
{
    public static string Name => "ReportPlayer";
}
