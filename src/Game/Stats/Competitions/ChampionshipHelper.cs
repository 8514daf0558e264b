namespace Quarvel.Corvane;

/// <summary>What holds for all competitions.</summary>
public static class ChampionshipHelper
{
    /// <summary>Until the server has said otherwise, no quick match counts for the week.</summary>
    public static bool DisableQMRankedGames { get; set; } = true;
}
