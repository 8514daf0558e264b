namespace Brinewake.Wire;

/// <summary>Waits no longer for a public tournament.</summary>
public sealed record CancelEliminationMatchmaking(string MatchmakingId, string? AppVersion = null) : ICall<CancelEliminationMatchmaking.Answer>
{
    public static string Name => "elimination/CancelEliminationMatchmaking";

    /// <param name="Matchmaking">Its setup, with those who still wait as "participants".</param>
    public sealed record Answer(Record Matchmaking);
}
