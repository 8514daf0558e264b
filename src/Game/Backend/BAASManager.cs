namespace Quarvel.Corvane;

/// <summary>The account on the server and what is sent there. Until one is connected, every answer is that of a player without an account.</summary>
public static class BAASManager
{
    public static bool HasBAASIdentifier => false;
    public static string? RegisteredBAASId => null;
    public static string? AccountName => null;

    /// <summary>Whether the next finished match takes the private part of the profile along.</summary>
    public static bool UploadPrivateDataOnGameFinished { get; set; }

    public static void OnGameStarted(GameSetup setup) { }

    /// <summary>Reports whether the match has arrived.</summary>
    public static void OnGameFinished(FinalResultData results, Action<bool> completed) => completed(true);
    public static void UploadPlayerReplay(Replay replay) { }
}
