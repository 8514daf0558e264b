/*
 * Books the outcome of a match in the player's record. ProcessFinalResults comes first and settles
 * loot, medals and the saved fleet's count; PostProcessFinalResults follows once score and
 * experience are final. Aborted and hotseat games touch the statistics alone, and each path saves
 * them itself.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>Books what was found and granted, before medals add to the score.</summary>
    public static void ProcessFinalResults(FinalResultData results)
    {
        var setup = GameSetup.Instance;
        if (setup.MyPlayerData is null)
        {
            // Takes the data from the players of the match; a side without a player keeps what the
            // setup had.
            Host.Current.Log.Info("My Player data doesn't exist, get data ...");
            (setup.Player1Data, setup.Player2Data) = (Player.Player1?.playerData ?? setup.Player1Data, Player.Player2?.playerData ?? setup.Player2Data);
        }
        // The upload is requested only if the fleet was one of the saved placements and was
        // counted. Whatever is not a win counts as a loss here.
        if (setup.MyPlayerData?.FleetSetup is { } fleet)
            BAASManager.UploadPrivateDataOnGameFinished = IncrementFleetSetupStats(fleet, results.IsWin ? 1 : 0, results.IsWin ? 0 : 1);
        else
            Host.Current.Log.Warning("MyPlayerData still doesn't exist!");
        results.SetResultBlueprints(results.Loot);
        results.completedBlueprints = Blueprint.Collect(results.Loot);
        FreeBlueprintCurrency.UpdateUnprocessed(results.Loot);
        MedalManager.ProcessFinalResults(results);
        OpponentMatchHistoryData.ProcessOpponentMatchHistoryData(results);
        setup.ResultData = results;
        if (!UserFlags.HasRated)
            UserEventRatingFlow.OnProcessFinalResult(results);
    }

    /// <summary>Books score and experience, which are final now.</summary>
    public static void PostProcessFinalResults(FinalResultData results)
    {
        // Must run once for each match, as it adds to the totals: a second call would grant the
        // same experience again.
        var profile = Instance;
        if (results.player?.playerData.FleetSetup is { } fleet)
            BlueprintExperience.ProcessScore(results.score, fleet, results);
        PaintJobManager.Save();
        profile.statistics.ProcessFinalResults(results);
        profile.experiencePoints += results.experience;
        // Memory and store each add the gain, which keeps them equal as long as they were equal
        // before.
        Data.ExperiencePoints += results.experience;
        profile.statistics.Save();
        Tracker.Instance.OnGameFinished(GameSetup.Instance, results);
    }

    public static void ProcessAbortedResults(FinalResultData results)
    {
        Instance.statistics.ProcessAbortedResults(results);
        Instance.statistics.Save();
    }

    public static void CountHotseatGame()
    {
        Instance.statistics.CountHotseatGame();
        Instance.statistics.Save();
    }
}
