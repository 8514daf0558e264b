namespace Quarvel.Corvane;

/// <summary>How the tiers of rated play look. Which ratings belong to them, the server knows, too.</summary>
public static class LeaderboardSettings
{
    /// <summary>By the number of a tier's name, from the lowest one on.</summary>
    static readonly Rgba[] colors = [.. new[] { "#4A5560", "#2F6B5E", "#2A6299", "#5A48A0", "#96406E", "#A87B1E" }.Select(Rgba.Parse)];

    public static BattleRatedGameRankData GetBattleRatingData(int score, bool isSeason)
    {
        var tiers = RatedTier.All(isSeason);
        var tier = tiers.FirstOrDefault(tier => tier.MinRating <= score, tiers[^1]);
        return new BattleRatedGameRankData(colors[tier.Rank - 1], tier.MinRating, tier.Rank);
    }

    public static int GetBattleRatingRank(int score, bool isSeason) => GetBattleRatingData(score, isSeason).Rank;
    public static Rgba GetEntryBackgroundColor(int score, bool isSeason) => GetBattleRatingData(score, isSeason).BackgroundColor;

    /// <summary>The rating with which a player goes on who falls a tier.</summary>
    public static int GetDownRankedScore(int currentScore, bool isSeason) => RatedTier.FindLower(currentScore, isSeason);
}
