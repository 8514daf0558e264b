namespace Quarvel.Corvane.Interface;

public sealed partial class WindowManager
{
    /// <summary>What waits; the first one shows next.</summary>
    readonly List<WindowData> stackWindows = [];

    /// <summary>The waiting requests, the next one first.</summary>
    public IReadOnlyList<WindowData> WaitingRequests => stackWindows;

    /// <summary>Whether the window that begins to show takes the place of another one.</summary>
    internal static bool IsHandingOver { get; private set; }

    /// <summary>Whether something has the whole screen for itself, and the keys with it.</summary>
    public static bool AreHeldBack { get; private set; }

    /// <summary>Lets what asks for the screen wait. What shows already stays beneath.</summary>
    public static void HoldBack(bool hold)
    {
        AreHeldBack = hold;
        if (hold || Instance is not { } manager)
            return;
        if (CurrentWindow is null)
            manager.ShowNextWindowFromStack();
        else if (manager.stackWindows is [{ Priority: WindowPriority.Alert, WasPresented: false } alert, ..])
        {
            manager.stackWindows.RemoveAt(0);
            manager.Interrupt(alert);
        }
    }

    /// <summary>Forgets what waits. The visible window stays.</summary>
    public static void ClearWindowsOnStack()
    {
        keptForNextScene = null;
        if (Instance is not { } manager)
            return;
        foreach (var request in manager.stackWindows.ToArray())
            manager.Withdraw(request);
    }

    /// <summary>What a window asks has become pointless. It goes, whether it shows or waits, and none of its callbacks runs.</summary>
    public static void TakeBack(WindowData request)
    {
        keptForNextScene?.Remove(request);
        if (CurrentWindow is { } window && window.WindowData == request)
            window.Kill();
        else
            Instance?.Withdraw(request);
    }

    /// <summary>Shows a request now, or keeps it until its turn.</summary>
    internal static void Take(WindowData request)
    {
        if (Instance is not { } manager)
        {
            KeepForNextScene(request);
            return;
        }
        request.WindowIn(manager).TakeArmed(request);
        if (WindowIsVisible || AreHeldBack)
            manager.PushWindowDataOnStack(request);
        else
            manager.Present(request);
    }

    /// <summary>The next waiting request of a window type.</summary>
    internal static WindowData? FindWaiting<T>() where T : Window =>
        Instance?.stackWindows.Find(static request => request.WindowType == typeof(T));

    /// <summary>Takes the next waiting request of a window type out of the queue.</summary>
    internal static void WithdrawNext<T>() where T : Window
    {
        if (FindWaiting<T>() is { } waiting)
            Instance!.Withdraw(waiting);
    }

    internal static void OnWindowIsShowing(Window window)
    {
        if (CurrentWindow == window)
            return;
        Constants.LogDebug($"Show window:{window.GetType().Name}");
        current = window;
        OnWindowAppears?.Invoke(window);
    }

    /// <summary>The next request shows at once, before the closed window runs its callback.</summary>
    internal static void OnWindowIsClosed(Window window)
    {
        if (CurrentWindow != window)
            return;
        Constants.LogDebug($"Window closed:{window.GetType().Name}");
        Leave();
        if (Instance is not { } manager)
            return;
        if (!manager.windows.ContainsValue(window))
            window.Discard();
        manager.ShowNextWindowFromStack();
    }

    void PushWindowDataOnStack(WindowData request)
    {
        Constants.LogDebug($"[WindowManager]: Push On Stack: {request.WindowType.Name}");
        switch (request.Priority)
        {
            case WindowPriority.Alert when !AreHeldBack:
                Interrupt(request);
                break;
            case WindowPriority.Alert or WindowPriority.Next:
                stackWindows.Insert(0, request);
                break;
            default:
                stackWindows.Add(request);
                break;
        }
    }

    void Interrupt(WindowData alert)
    {
        Action? owed = null;
        if (CurrentWindow is { } window)
        {
            // The record may have no place in the queue: a window that was shown without a request, or one that was leaving.
            if (window.GiveWay(out owed) is { } interrupted)
                stackWindows.Insert(0, interrupted);
            Leave();
            IsHandingOver = true;
        }
        Present(alert);
        IsHandingOver = false;
        owed?.Invoke();
    }

    void ShowNextWindowFromStack()
    {
        if (stackWindows.Count == 0 || WindowIsVisible || AreHeldBack)
            return;
        var next = stackWindows[0];
        stackWindows.RemoveAt(0);
        Constants.LogDebug($"Show Window from stack:{next.WindowType.Name}");
        IsHandingOver = true;
        Present(next);
        IsHandingOver = false;
    }

    /// <summary>A window that cannot be filled must not hold up those behind it.</summary>
    void Present(WindowData request)
    {
        var window = request.WindowIn(this);
        try
        {
            window.Present(request);
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"{request.WindowType.Name} could not be shown", exception);
            window.Kill();
        }
    }

    void Withdraw(WindowData request)
    {
        if (stackWindows.Remove(request))
            request.End();
    }

    static void Leave()
    {
        current = null;
        OnWindowDisappears?.Invoke();
    }

    /// <summary>
    /// Between two scenes nothing can show. Messages wait; what the player should wait for does not, since its end may already have come.
    /// </summary>
    static void KeepForNextScene(WindowData request)
    {
        Host.Current.Log.Warning($"No scene shows windows now: {request} {(request.IsWait ? "is dropped" : "waits for the next one")}.");
        if (request.IsWait)
            request.End();
        else
            (keptForNextScene ??= []).Add(request);
    }
}
