/*
 * Sends a FinishedMatch under "ChampionshipFinishQuickmatch", which differs from the type's name.
 */
namespace Brinewake.Wire;

public sealed record FinishQuickmatch : FinishedMatch, ICall<MatchAnswer>
{
    public static string Name => "ChampionshipFinishQuickmatch";
}
