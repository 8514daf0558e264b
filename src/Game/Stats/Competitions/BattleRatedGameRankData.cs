namespace Quarvel.Corvane;

/// <summary>A tier of rated play.</summary>
/// <param name="Rank">The number of its name.</param>
public sealed record BattleRatedGameRankData(Rgba BackgroundColor, int MinRating, int Rank)
{
    public string GetTitle() => Texts.Of($"Ranks/battleRatedRank_{UnitRecord.Text(Rank)}");
}
