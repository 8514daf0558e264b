namespace Brinewake.Wire;

/// <summary>Waits for others in a public tournament, or finds out that it has begun.</summary>
public sealed record ParticipateInMatchmaking(string MatchmakingId, Record? ProfileSummary = null, string? AppVersion = null)
    : ICall<ParticipateInMatchmaking.Answer>
{
    public static string Name => "elimination/ParticipateInMatchmaking";

    /// <summary>Either the player waits now, or the tournament has been made with him.</summary>
    public sealed record Answer
    {
        public Waiting? Matchmaking { get; init; }
        public string? MatchId { get; init; }
        public string? OwnerId { get; init; }
    }

    /// <param name="Participants">All who wait, the player among them.</param>
    public sealed record Waiting(Record Setup, Record[] Participants);
}
