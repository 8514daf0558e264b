namespace Quarvel.Corvane.Interface;

/// <summary>
/// Base of a window type whose requests carry nothing. It has one instance in each scene. A type adds a static ShowWindow that calls
/// <see cref="Open"/>, and builds its parts in Build. See <see cref="Window{T, TRequest}"/> for requests with arguments.
/// </summary>
public abstract class Window<T> : Window where T : Window<T>, new()
{
    /// <summary>The window of the running scene, whether it shows or not. It is made when it is first needed.</summary>
    public static T Instance =>
        WindowManager.Instance?.Find<T>()
        ?? throw new InvalidOperationException($"No scene shows windows now, so there is no {typeof(T).Name}.");

    /// <summary>Runs once, at the end of the next fade-in.</summary>
    public static void SetPopInCompletedCallback(Action? callback) =>
        WindowManager.Instance?.Find<T>().SetWindowPopInCompletedCallback(callback);

    /// <summary>The window of this type, while it is the one that shows.</summary>
    protected static T? Showing => WindowManager.CurrentWindow as T;

    /// <summary>Shows the window now, or when its turn comes. The answer is the request, by which its end can be followed.</summary>
    protected static WindowData Open(WindowPriority priority = WindowPriority.None, Action? closed = null) =>
        Take(new WindowData<T>(null) { Priority = priority, Switches = { Close = closed } });

    private protected static WindowData Take(WindowData request)
    {
        WindowManager.Take(request);
        return request;
    }
}
