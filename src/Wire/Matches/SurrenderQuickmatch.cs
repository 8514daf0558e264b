/*
 * Builds on MatchEnd instead of FinishedMatch, so it needs no score or result factor, and is
 * answered by MatchAnswer.
 */
namespace Brinewake.Wire;

/// <summary>The player gives up a quick match.</summary>
public sealed record SurrenderQuickmatch : MatchEnd, ICall<MatchAnswer>
{
    public Record? Friendsummary { get; init; }
    public string? GameVersion { get; init; }
    public bool? LastMatchWasRanked { get; init; }
    public MatchOpponent? Opponent { get; init; }

    public static string Name => "ChampionshipSurrenderQuickmatch";
}
