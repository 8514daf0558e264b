namespace Brinewake.Wire;

/// <summary>Begins the record of a match between the caller and another player.</summary>
public sealed record CreateAsyncMatch(string Opponent) : ICall<AsyncMatchState>
{
    public static string Name => "match/create";
}
