namespace Quarvel.Corvane.UserEvents;

/// <summary>Some systems want to be asked before anybody follows a player. A desktop does not.</summary>
public static class UserEventRequestTrackingAuthorization
{
    public static void HandleEvent(Action? onComplete = null) => onComplete?.Invoke();
}
