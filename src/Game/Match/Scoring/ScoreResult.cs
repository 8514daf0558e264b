/*
 * Carries the parts of a score from Score to whoever shows them, beside the total that was made
 * from them. Setting a part does not recompute ScorePoints.
 */
namespace Quarvel.Corvane;

/// <summary>How a score came about, for the results screen.</summary>
public sealed class ScoreResult
{
    public DefeatType DefeatSuffered { get; set; }
    public DefeatType DefeatCaused { get; set; }
    public int ScorePoints { get; set; }
    /// <summary>
    /// The modifiers begin at 1, so one that was not applied reads as neutral.
    /// </summary>
    public float ModifierDifficulty { get; set; } = 1;
    public float ModifierKeepDistance { get; set; } = 1;
    public float ModifierDrawResult { get; set; } = 1;
    public int PercentMalusDefeat { get; set; }
    public int ScoreTurns { get; set; }
    public int ScorePerHit { get; set; }
    public int Hits { get; set; }
    public int Turn { get; set; }

    /// <summary>
    /// A win is looked for first; a draw is what remains when both defeat types are None.
    /// </summary>
    public GameOverResult GameOverResult =>
        DefeatCaused != DefeatType.None ? GameOverResult.Win : DefeatSuffered != DefeatType.None ? GameOverResult.Loss : GameOverResult.Draw;
}
