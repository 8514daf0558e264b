namespace Brinewake.Server.Players;

/// <summary>
/// How much a player has said, and whom he has looked for. It lives as long as his grain does, which is longer than he may talk without a pause.
/// </summary>
public sealed class SaidLately
{
    public ChatPace Posts { get; } = new(ChatPace.MostPosts);
    public ChatPace Messages { get; } = new(ChatPace.MostPrivateMessages);
    public AskedLately Questions { get; } = new();
    public ChatPace Searches { get; } = new(1, TimeSpan.FromSeconds(3));
    public ChatPace NewPartners { get; } = new(ChatPace.MostNewPartners, TimeSpan.FromHours(1));
}
