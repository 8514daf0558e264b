namespace Brinewake.Wire;

/// <summary>Sends the player's last match, which somebody wants to look at.</summary>
public sealed record SubmitPlayerReplay(Document ReplayData, string? GamesCount = null, string? GameVersion = null) : ICall<Done>
{
    public static string Name => "SubmitPlayerReplay";
}
