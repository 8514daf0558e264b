using Quarvel.Corvane;

namespace Brinewake.Tests;

/// <summary>A match between two devices as far as it is booked; nobody plays it.</summary>
static class MadeUpMatch
{
    public static void Prepare(GameType type, HumanPlayerData opponent)
    {
        GameSetup.Kill();
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (type, RuleType.Streak, FleetSetupType.Standard);
        setup.Player1Data = Profile.GetPlayerData();
        setup.Player2Data = opponent;
        QuickMatchSettings.OnEnterFleetSetup();
    }

    /// <summary>In the one save in which a match ends.</summary>
    public static FinalResultData Book(GameOverResult result)
    {
        var results = GameSetup.Instance.ResultData = new FinalResultData { GameOverResult = result, Score = 300, RawScore = 200, Turn = 20 };
        PlayerPrefsWrapper.SaveTogether(() => BAASManager.BookFinishedGame(GameSetup.Instance, results));
        return results;
    }
}
