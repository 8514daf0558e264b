namespace Brinewake.Wire;

/// <summary>Hears the tournaments' lobby from now on, and finds the tournament in which the player still has a game.</summary>
/// <param name="PreviousMatchId">The one that he has left last.</param>
public sealed record SubscribeToEliminationMatchChannels(string[] ChannelIds, string? PreviousMatchId = null)
    : ICall<SubscribeToEliminationMatchChannels.Answer>
{
    public static string Name => "elimination/SubscribeToEliminationMatchChannels";

    /// <param name="Channels">By their ids.</param>
    public sealed record Answer(Dictionary<string, ChannelHistory> Channels, OpenTournament? OpenMatch = null)
    {
        /// <summary>Only when the player has won a tournament, or lost one to time, without knowing it yet.</summary>
        public Dictionary<string, long>? Statistics { get; init; }
        public Dictionary<string, string>? Attributes { get; init; }
    }

    public sealed record OpenTournament(string MatchId, string OwnerId);
}
