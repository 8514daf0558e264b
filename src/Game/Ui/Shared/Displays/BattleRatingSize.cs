namespace Quarvel.Corvane.Interface;

/// <summary>How much room a rating has.</summary>
public enum BattleRatingSize
{
    Line,

    /// <summary>The rating stands on the colour of its league, whose name only the pointer brings.</summary>
    Plate,
    Large,
}
