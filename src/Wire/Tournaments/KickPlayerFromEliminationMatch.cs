namespace Brinewake.Wire;

/// <summary>Lets the opponent of this player pass.</summary>
/// <param name="EliminationData">His "round" and "game".</param>
public sealed record KickPlayerFromEliminationMatch(
    string EliminationMatchId, string PlayerId, Record? EliminationData = null, string? EliminationMatchOwnerId = null)
    : ICall<KickPlayerFromEliminationMatch.Answer>
{
    public static string Name => "elimination/KickPlayerFromEliminationMatch";

    /// <param name="MatchEnded">Its presence says that this has decided the final.</param>
    public sealed record Answer(Record Match, bool? MatchEnded = null);
}
