namespace Quarvel.Corvane.Interface;

/// <summary>One request to show a window. It can wait in the queue, be shown, be interrupted and be shown again.</summary>
public sealed class WindowData
{
    readonly Func<WindowManager, Window> find;
    bool isOver;

    WindowData(Type type, Func<WindowManager, Window> find, WindowPriority priority, object?[] parameters) =>
        (WindowType, this.find, this.Priority, this.Parameters) = (type, find, priority, parameters);

    /// <summary>Raised once, when the request was answered, killed or withdrawn.</summary>
    public event Action? Over;

    public Type WindowType { get; }
    public WindowPriority Priority { get; }

    /// <summary>The arguments of the request, in the order that the window's type gives them.</summary>
    public object?[] Parameters { get; }

    /// <summary>Whether the window has popped in for this request before.</summary>
    public bool WasVisible { get; set; }
    public Action? CloseCallback => Switches.Close;

    /// <summary>Whether the request may wait for the next scene when there is none: what is said to the player, not what he waits for.</summary>
    internal bool IsMessage { get; init; }
    internal bool WasPresented { get; set; }
    internal WindowSwitches Switches { get; } = new();

    internal static WindowData For<T>(WindowPriority priority, Action? closeCallback, object?[] parameters, bool isMessage)
        where T : Window, new() =>
        new(typeof(T), static manager => manager.Find<T>(), priority, parameters) { Switches = { Close = closeCallback }, IsMessage = isMessage };

    /// <summary>For this request, a tap beside the window does not close it.</summary>
    public void LockBackground() => Switches.LocksBackground = true;

    /// <summary>The window's type and what it says, for messages.</summary>
    public override string ToString() => $"{WindowType.Name} \"{string.Join(" / ", Parameters.OfType<string>())}\"";

    internal Window WindowIn(WindowManager manager) => find(manager);

    internal void End()
    {
        if (isOver)
            return;
        isOver = true;
        Over?.Invoke();
    }
}
