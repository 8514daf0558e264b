namespace Quarvel.Corvane;

/// <summary>
/// Lets the player wait for an answer of the server's, and tells him when it refuses. Only this wait ends with it: a challenge that came
/// meanwhile still gets its turn.
/// </summary>
public static class AwaitedAnswer
{
    /// <summary>For example Ask&lt;Record?&gt;((done, failed) => BAASManager.Instance.GetUserDetails(id, done, failed), Show).</summary>
    public static void Ask<T>(Action<Action<T>, Action<ErrorDetails>> operation, Action<T> onSuccess)
    {
        var wait = ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        operation(answer =>
        {
            WindowManager.TakeBack(wait);
            onSuccess(answer);
        }, error =>
        {
            WindowManager.TakeBack(wait);
            ErrorWindow.ShowWindow(error, null);
        });
    }

    /// <summary>The same for operations that tell nothing but their success.</summary>
    public static void Ask(Action<Action, Action<ErrorDetails>> operation, Action onSuccess) =>
        Ask<object?>((done, failed) => operation(() => done(null), failed), _ => onSuccess());
}
