namespace Quarvel.Corvane;

/// <summary>The account on the server and what is sent there. Until one is connected, every answer is that of a player without an account.</summary>
public static class BAASManager
{
    public static bool HasBAASIdentifier => false;
    public static string? RegisteredBAASId => null;
    public static string? AccountName => null;
    public static bool HasInternet => false;
    public static bool IsConnected => false;

    /// <summary>From 0 to 99, given with the account; none before the login.</summary>
    public static int? AbTestingGroup { get; set; }

    /// <summary>Why the server does not answer, if it said so.</summary>
    public static string? OfflineReason => null;

    /// <summary>Whether the next finished match takes the private part of the profile along.</summary>
    public static bool UploadPrivateDataOnGameFinished { get; set; }

    /// <summary>Logs in again. An error is told as lists of texts; "desc" holds the one for the player.</summary>
    public static void Reconnect(Action onSuccess, Action<Dictionary<string, List<string>>> onError) => onError([]);
}
