namespace Quarvel.Corvane;

/// <summary>The tiers of rated play.</summary>
public static class LeaderboardSettings
{
    /// <summary>The rating with which a player goes on who falls a tier. Without tiers nobody falls.</summary>
    public static int GetDownRankedScore(int currentScore, bool isSeason) => currentScore;
}
