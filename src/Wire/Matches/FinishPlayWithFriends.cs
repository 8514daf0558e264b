/*
 * Adds only the call name to FinishedMatch; MatchAnswer comes back.
 */
namespace Brinewake.Wire;

public sealed record FinishPlayWithFriends : FinishedMatch, ICall<MatchAnswer>
{
    public static string Name => "FinishPlayWithFriends";
}
