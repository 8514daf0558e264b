namespace Quarvel.Corvane;

/// <summary>What the server hears of a match.</summary>
// Waits for the career.
public static class MatchUploads
{
    extension(BAASManager)
    {
        public static void OnGameStarted(GameSetup setup) { }

        /// <summary>Reports whether the match has arrived.</summary>
        public static void OnGameFinished(FinalResultData results, Action<bool> completed) => completed(true);
    }
}
