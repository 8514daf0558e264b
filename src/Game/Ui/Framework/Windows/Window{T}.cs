namespace Quarvel.Corvane.Interface;

/// <summary>
/// Base of every window type. A type adds a static ShowWindow with its own arguments that calls <see cref="Request"/>, builds its
/// parts in Build and reads the arguments in Fill. Its file also gives the window manager a property of its name.
/// </summary>
public abstract class Window<T> : Window where T : Window<T>, new()
{
    /// <summary>Runs once, at the end of the next fade-in.</summary>
    public static void SetPopInCompletedCallback(Action? callback) => WindowManager.Instance?.Find<T>().SetWindowPopInCompletedCallback(callback);

    /// <summary>Shows the window now, or when its turn comes. The answer is the request, by which its end can be followed.</summary>
    protected static WindowData Request(WindowPriority priority, Action? closeCallback, params object?[] parameters) =>
        Issue(WindowData.For<T>(priority, closeCallback, parameters, isMessage: false));

    /// <summary>As <see cref="Request"/>, for windows that tell something: between two scenes they wait for the next one.</summary>
    protected static WindowData RequestMessage(WindowPriority priority, Action? closeCallback, params object?[] parameters) =>
        Issue(WindowData.For<T>(priority, closeCallback, parameters, isMessage: true));

    /// <summary>The window of this type, while it is the one that shows.</summary>
    protected static T? Showing => WindowManager.CurrentWindow as T;

    /// <summary>
    /// Ends a wait. When something else covers it, only its request is withdrawn, so that it does not come back with nobody to close it.
    /// </summary>
    protected static void EndWait(bool instantly)
    {
        if (Showing is not { } window)
            WindowManager.WithdrawNext<T>();
        else if (instantly)
            window.InstantHide();
        else
            window.Hide();
    }

    static WindowData Issue(WindowData request)
    {
        WindowManager.Take(request);
        return request;
    }
}
