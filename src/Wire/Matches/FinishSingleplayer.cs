/*
 * Sends a FinishedMatch; its call name, unlike the type's, starts with "Championship".
 */
namespace Brinewake.Wire;

public sealed record FinishSingleplayer : FinishedMatch, ICall<MatchAnswer>
{
    public static string Name => "ChampionshipFinishSingleplayer";
}
