/*
 * Turns a finished match into its results in two steps. GetFinalResults takes the score from
 * Score, limits it and records it as raw score and experience. PostProcessResults then works on
 * the same object and adds medals first and the bonus for a stronger opponent second. It has to
 * run once per result, because each run adds the points again.
 */
using System.Globalization;

namespace Quarvel.Corvane;

public abstract partial class RuleSet
{
    /// <summary>
    /// Either seat can be the local one, so scores must take the sides from here and not from
    /// Player1 and Player2 directly.
    /// </summary>
    internal (Player Own, Player Opponent) LocalPlayerAndOpponent =>
        Gsm.Player1!.IsMe ? (Gsm.Player1, Gsm.Player2!) : (Gsm.Player2!, Gsm.Player1);

    public FinalResultData GetFinalResults()
    {
        var (own, opponent) = LocalPlayerAndOpponent;
        var result = new Score(this).CalculateScore(FleetSetupType, RuleType, Gsm.Turn);
        // Both sides defeated is tested first; otherwise a draw would count as a loss.
        var results = new FinalResultData
        {
            AbortReason = Gsm.AbortReason,
            Player = own,
            GameOverResult = own.IsDefeated && opponent.IsDefeated ? GameOverResult.Draw : own.IsDefeated ? GameOverResult.Loss : GameOverResult.Win,
            Turn = Gsm.Turn,
            ScoreResult = result,
            Score = result.ScorePoints,
        };
        if (results.Score > Constants.MaximumRawScore)
        {
            Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"Result calculation exception! Score after main calculation is {results.Score}"));
            results.Score = Constants.MaximumRawScore;
        }
        // Taken after the limit and before medals, so RawScore holds what the match alone was
        // worth.
        results.Experience = results.RawScore = results.Score;
        return results;
    }

    /// <summary>Adds what medals and a stronger opponent are worth, and keeps the total within its bounds.</summary>
    public static void PostProcessResults(FinalResultData results)
    {
        AddMedals(results);
        AddSwashbuckler(results);
        if (results.Score > Constants.MaximumTotalScore)
        {
            Host.Current.Log.Error("Result calculation exception!");
            results.Score = results.Experience = Constants.MaximumRawScore;
        }
        TutorialManager.SaveCurrentStage();
        Constants.LogDebug(string.Create(CultureInfo.InvariantCulture, $"Total Score: {results.Score}"));
    }

    /// <summary>The first lesson always ends with a promotion: its medal is worth what is missing.</summary>
    static void AddMedals(FinalResultData results)
    {
        results.GrantedMedals?.ForEach(medal => results.AddScore(medal.Score));
        // Measured after the granted medals have been added. If rank 2 needs 500 points and 320
        // are reached, the first-fight medal is set to 180 and those are added.
        var missing = (int)RuleSetSettings.Instance.GetExperiencePointsNeedForRank(2) - results.Score;
        // Without a tutorial, a gap or that medal, nothing more is added.
        if (!TutorialManager.IsTutorialRunning || missing <= 0 ||
            results.GrantedMedals?.FindLast(static medal => medal.MedalType == MedalType.FirstFightSingleplayer) is not { } first)
            return;
        first.Score = missing;
        results.AddScore(missing);
    }

    static void AddSwashbuckler(FinalResultData results)
    {
        if (results.Player is not { Opponent: { } opponent } player)
            return;
        results.SwasbucklerTier = Swashbuckler.IsSwashbuckler(player.Rank, opponent.Rank);
        // The tier has to be known first, since the bonus depends on it as well as on winning.
        results.ScoreSwashbuckler = Swashbuckler.GetSwashbucklerScore(results.SwasbucklerTier, results.IsWin);
        results.AddScore(results.ScoreSwashbuckler);
    }
}
