/*
 * Turns a finished match into the local player's result in two steps. GetFinalResults names the
 * outcome, has Score compute the points and caps them; PostProcessResults then changes that same
 * FinalResultData by adding medals and the bonus for a stronger opponent. The second step builds
 * on the score left by the first, so the order matters.
 */
using System.Globalization;

namespace Quarvel.Corvane;

public abstract partial class RuleSet
{
    /// <summary>
    /// Both players must exist. If player1 is not the local one, player2 is taken to be, without a
    /// further test.
    /// </summary>
    internal (Player Own, Player Opponent) LocalPlayerAndOpponent =>
        gsm.player1!.IsMe ? (gsm.player1, gsm.player2!) : (gsm.player2!, gsm.player1);

    public FinalResultData GetFinalResults()
    {
        var (own, opponent) = LocalPlayerAndOpponent;
        var result = new Score(this).CalculateScore(fleetSetupType, ruleType, gsm.turn);
        // Both sides defeated is a draw and only the local side defeated a loss; every other state
        // counts as a win.
        var results = new FinalResultData
        {
            abortReason = gsm.AbortReason,
            player = own,
            gameOverResult = own.IsDefeated && opponent.IsDefeated ? GameOverResult.Draw : own.IsDefeated ? GameOverResult.Loss : GameOverResult.Win,
            turn = gsm.turn,
            scoreResult = result,
            score = result.scorePoints,
        };
        if (results.score > Constants.MaximumRawScore)
        {
            Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"Result calculation exception! Score after main calculation is {results.score}"));
            results.score = Constants.MaximumRawScore;
        }
        // Copied after the cap, so experience and raw score start from the limited value.
        results.experience = results.rawScore = results.score;
        return results;
    }

    /// <summary>Adds what medals and a stronger opponent are worth, and keeps the total within its bounds.</summary>
    public static void PostProcessResults(FinalResultData results)
    {
        // Medals come before the opponent bonus because the first lesson's top-up is measured
        // against the score at that moment.
        AddMedals(results);
        AddSwashbuckler(results);
        if (results.score > Constants.MaximumTotalScore)
        {
            Host.Current.Log.Error("Result calculation exception!");
            results.score = results.experience = Constants.MaximumRawScore;
        }
        TutorialManager.SaveCurrentStage();
        Constants.LogDebug(string.Create(CultureInfo.InvariantCulture, $"Total Score: {results.score}"));
    }

    /// <summary>The first lesson always ends with a promotion: its medal is worth what is missing.</summary>
    static void AddMedals(FinalResultData results)
    {
        results.grantedMedals?.ForEach(medal => results.AddScore(medal.Score));
        // Measured after the medals above were added: if rank 2 needs 500 points and the score
        // stands at 380, 120 are missing. Nothing is topped up outside the tutorial, when the gap
        // is zero or less, or without the first-fight medal.
        var missing = (int)RuleSetSettings.Instance.GetExperiencePointsNeedForRank(2) - results.score;
        if (!TutorialManager.IsTutorialRunning || missing <= 0 || results.grantedMedals?.FindLast(static medal => medal.medalType == MedalType.FirstFightSingleplayer) is not { } first)
            return;
        first.Score = missing;
        results.AddScore(missing);
    }

    static void AddSwashbuckler(FinalResultData results)
    {
        // Without a player or an opponent there are no ranks to compare, so the bonus is skipped.
        if (results.player is not { Opponent: { } opponent } player)
            return;
        results.swasbucklerTier = Swashbuckler.IsSwashbuckler(player.Rank, opponent.Rank);
        results.scoreSwashbuckler = Swashbuckler.GetSwashbucklerScore(results.swasbucklerTier, results.IsWin);
        results.AddScore(results.scoreSwashbuckler);
    }
}
