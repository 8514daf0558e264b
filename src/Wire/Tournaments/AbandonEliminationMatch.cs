namespace Brinewake.Wire;

/// <summary>Gives up the player's game, or the one for which he waits: his opponent passes.</summary>
/// <param name="EliminationData">His "round" and "game".</param>
public sealed record AbandonEliminationMatch(
    string EliminationMatchId, string? PlayerId = null, Record? EliminationData = null, string? EliminationMatchOwnerId = null)
    : ICall<AbandonEliminationMatch.Answer>
{
    public static string Name => "elimination/AbandonEliminationMatch";

    public sealed record Answer(Record Match);
}
