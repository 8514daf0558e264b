/*
 * Holds the parts of a score, filled by Score.CalculateScore, and derives the outcome from them.
 */
namespace Quarvel.Corvane;

/// <summary>How a score came about, for the results screen.</summary>
public sealed class ScoreResult
{
    public DefeatType defeatSuffered { get; set; }
    public DefeatType defeatCaused { get; set; }
    public int scorePoints { get; set; }
    /// <summary>
    /// Modifiers start at 1, the neutral factor, and stay so when their rule does not apply.
    /// </summary>
    public float modifierDifficulty { get; set; } = 1;
    public float modifierKeepDistance { get; set; } = 1;
    public float modifierDrawResult { get; set; } = 1;
    public int percentMalusDefeat { get; set; }
    public int scoreTurns { get; set; }
    public int scorePerHit { get; set; }
    public int hits { get; set; }
    public int turn { get; set; }

    /// <summary>
    /// CalculateScore sets at most one of the two defeat types; neither means a draw.
    /// </summary>
    public GameOverResult GameOverResult =>
        defeatCaused != DefeatType.None ? GameOverResult.Win : defeatSuffered != DefeatType.None ? GameOverResult.Loss : GameOverResult.Draw;
}
