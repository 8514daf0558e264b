namespace Quarvel.Corvane.Interface;

/// <summary>What a game of a tournament has decided, beside its results.</summary>
// Waits for tournaments
public static class EliminationMatchResults
{
    extension(EliminationMatchSettings)
    {
        public static void HandleEliminationMatchResultsWindowOnGameResultsPanel(FinalResultData finalResult) { }
    }
}
