namespace Quarvel.Corvane.Interface;

/// <summary>One request to show a window. It can wait in the queue, be shown, be interrupted and be shown again.</summary>
public abstract class WindowData(object? arguments)
{
    bool isOver;

    /// <summary>Raised once, when the request was answered, killed or withdrawn.</summary>
    public event Action? Over;

    public abstract Type WindowType { get; }
    public WindowPriority Priority { get; init; }

    /// <summary>What the window is asked to show.</summary>
    public object? Arguments { get; } = arguments;

    /// <summary>Whether the window has popped in for this request before.</summary>
    public bool WasVisible { get; set; }
    public Action? CloseCallback => Switches.Close;

    /// <summary>Whether the player is asked to wait. Between two scenes that is pointless: its end may come first.</summary>
    internal bool IsWait { get; init; }
    internal bool WasPresented { get; set; }

    /// <summary>Whether the player has closed it, rather than that something has swept it away.</summary>
    internal bool IsAnswered { get; set; }
    internal WindowSwitches Switches { get; } = new();

    /// <summary>What the player had done in the window before something else took its place.</summary>
    internal ScreenState? Interrupted { get; set; }

    /// <summary>For this request, a tap beside the window does not close it.</summary>
    public void LockBackground() => Switches.LocksBackground = true;

    /// <summary>The window's type and what it says, for messages.</summary>
    public override string ToString() => $"{WindowType.Name} {Arguments}";

    internal abstract Window WindowIn(WindowManager manager);

    internal void End()
    {
        if (isOver)
            return;
        isOver = true;
        Over?.Invoke();
    }
}
