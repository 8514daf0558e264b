namespace Quarvel.Corvane;

/// <summary>A figure of the quick matches.</summary>
public enum LocalizationReplacementType
{
    None = 0,
    MaxRankedGamesCount = 1,
    MaxQuickMatchQualificationGamesCount = 2,
    CurrentRankedGamesCount = 3,
}
