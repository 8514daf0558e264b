/*
 * Sends a FinishedMatch under its own call name, answered by MatchAnswer.
 */
namespace Brinewake.Wire;

public sealed record FinishLocalMultiplayer : FinishedMatch, ICall<MatchAnswer>
{
    public static string Name => "FinishLocalMultiplayer";
}
