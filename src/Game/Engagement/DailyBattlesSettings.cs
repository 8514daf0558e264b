namespace Quarvel.Corvane.UserEvents;

/// <summary>The battles of the day and what they reward.</summary>
public static class DailyBattlesSettings
{
    public static void OnGameOverProcessFinalResults(GameSetup setup, FinalResultData results) { }
}
