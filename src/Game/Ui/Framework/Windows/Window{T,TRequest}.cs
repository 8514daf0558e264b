namespace Quarvel.Corvane.Interface;

/// <summary>
/// Base of a window type whose requests carry arguments: a record of its own, or a single value. Fill puts them into the window each
/// time that it shows, so also when it comes back after an interruption.
/// </summary>
public abstract class Window<T, TRequest> : Window<T> where T : Window<T, TRequest>, new() where TRequest : notnull
{
    /// <summary>What the window was asked to show.</summary>
    protected TRequest Asked => (TRequest)WindowData!.Arguments!;

    /// <summary>As without arguments.</summary>
    protected static WindowData Open(TRequest request, WindowPriority priority = WindowPriority.None, Action? closed = null) =>
        Take(new WindowData<T>(request) { Priority = priority, Switches = { Close = closed } });

    protected abstract void Fill(TRequest request);
    protected sealed override void Fill() => Fill(Asked);
}
