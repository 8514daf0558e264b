namespace Quarvel.Corvane;

/// <summary>What others want to know of the account.</summary>
public abstract partial class BAASManager
{
    /// <summary>Raised when the player is signed in and all that the server tells at the start has come.</summary>
    public static event Action? On_LoginFlowCompleted;

    /// <summary>Raised when the server's data have taken the place of those on this device, or have added to them.</summary>
    public static event Action? On_LocalDataUpdated;

    /// <summary>Raised in the save in which the server's answer to a match is applied, however long ago it was played.</summary>
    public static event Action<MatchCall, Record>? On_MatchCounted;
    public static event Action? On_PublicDataUploaded;
    public static event Action? On_PrivateDataUploaded;

    public static void RaiseEvent_LoginFlowCompleted() => On_LoginFlowCompleted?.Invoke();
    public static void RaiseEvent_LocalDataUpdated() => On_LocalDataUpdated?.Invoke();
    public static void RaiseEvent_MatchCounted(MatchCall match, Record answer) => On_MatchCounted?.Invoke(match, answer);
    public static void RaiseEvent_PublicDataUploaded() => On_PublicDataUploaded?.Invoke();
    public static void RaiseEvent_PrivateDataUploaded() => On_PrivateDataUploaded?.Invoke();
}
