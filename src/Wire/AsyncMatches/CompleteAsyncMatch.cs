namespace Brinewake.Wire;

/// <summary>The match has ended; nobody changes its record any more.</summary>
public sealed record CompleteAsyncMatch(string MatchId) : ICall<AsyncMatchState>
{
    public static string Name => "match/complete";
}
