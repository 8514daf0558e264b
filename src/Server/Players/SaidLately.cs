namespace Brinewake.Server.Players;

/// <summary>How much a player has said. It lives as long as his grain does, which is longer than he may talk without a pause.</summary>
public sealed class SaidLately
{
    public ChatPace Posts { get; } = new(ChatPace.MostPosts);
    public ChatPace Messages { get; } = new(ChatPace.MostPrivateMessages);
    public ChatPace NewPartners { get; } = new(ChatPace.MostNewPartners, TimeSpan.FromHours(1));
}
