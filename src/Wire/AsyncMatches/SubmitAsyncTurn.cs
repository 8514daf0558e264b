namespace Brinewake.Wire;

/// <summary>Replaces the state of a recorded match by one that contains the caller's turn. It must know the newest version.</summary>
public sealed record SubmitAsyncTurn(string MatchId, long Version, Document MatchState) : ICall<AsyncMatchState>
{
    public static string Name => "match/turn";
}
