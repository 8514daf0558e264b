namespace Brinewake.Wire;

/// <summary>A tier of rated play. While a season runs, in which all begin anew, they lie closer together.</summary>
/// <param name="Rank">The number of its name.</param>
public sealed record RatedTier(int MinRating, int Rank)
{
    static readonly RatedTier[] always = [new(1000, 6), new(850, 5), new(700, 4), new(575, 3), new(475, 2), new(0, 1)];
    static readonly RatedTier[] inSeason = [new(800, 6), new(700, 5), new(600, 4), new(520, 3), new(440, 2), new(0, 1)];

    /// <summary>From the highest one on.</summary>
    public static IReadOnlyList<RatedTier> All(bool isSeason) => isSeason ? inSeason : always;

    /// <summary>The rating with which a player goes on who falls a tier. Nobody falls into the lowest one.</summary>
    public static int FindLower(int rating, bool isSeason)
    {
        var tiers = All(isSeason);
        for (var i = 1; i < tiers.Count; i++)
        {
            if (rating >= tiers[i - 1].MinRating)
                return tiers[i].MinRating > 0 ? tiers[i].MinRating : tiers[i - 1].MinRating;
        }
        return rating;
    }
}
