namespace Quarvel.Corvane.UserEvents;

/// <summary>Asks for what a phone's system grants by itself to nobody. Whatever the player answers, the game goes on.</summary>
public static class UserEventAskForAndroidPermissions
{
    const string Notifications = "android.permission.POST_NOTIFICATIONS";

    /// <summary>Shows the system's question and says whether the permission is granted; none where nobody needs one.</summary>
    public static Action<string, Action<bool>>? Ask { get; set; }

    public static void HandleEvent(Action onComplete) => RequestPermissionIfNotAuthorized(Notifications, onComplete);

    public static void RequestPermissionIfNotAuthorized(string permission, Action onComplete)
    {
        if (Ask is null)
        {
            onComplete();
            return;
        }
        Ask(permission, isGranted => MainThreadDispatcher.RunOnMainThread(() =>
        {
            Constants.LogDebug($"Permission {(isGranted ? "granted" : "denied")}: {permission}");
            onComplete();
        }));
    }
}
