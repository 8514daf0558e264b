namespace Brinewake.Wire;

/// <summary>Asks one of its players' records of a match.</summary>
public sealed record ReadAsyncMatch(string MatchId) : ICall<AsyncMatchState>
{
    public static string Name => "match/read";
}
