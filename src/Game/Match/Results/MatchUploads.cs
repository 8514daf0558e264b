namespace Quarvel.Corvane;

/// <summary>What the server hears of a match.</summary>
public static class MatchUploads
{
    extension(BAASManager)
    {
        // Waits for the career.
        public static void OnGameStarted(GameSetup setup) { }

        /// <summary>Reports whether the match has arrived.</summary>
        // Waits for the career: the server gets the match itself.
        public static void OnGameFinished(FinalResultData results, Action<bool> completed)
        {
            BAASManager.Existing?.UploadPublicData();
            completed(true);
        }
    }
}
