/*
 * Sends a FinishedMatch whose call name has "Battle" before "RatedMatch".
 */
namespace Brinewake.Wire;

public sealed record FinishRatedMatch : FinishedMatch, ICall<MatchAnswer>
{
    public static string Name => "FinishBattleRatedMatch";
}
