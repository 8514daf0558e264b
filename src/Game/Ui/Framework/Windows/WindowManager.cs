using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Decides which window is on the screen. One shows; the others wait in a queue, and an alert takes the place of the one that shows.
/// It stands on the scene's interface, and its windows stand below it.
/// </summary>
public sealed partial class WindowManager : Component
{
    const string LinkKind = "link_window";
    static WindowManager? instance;
    static Window? current;
    static List<WindowData>? keptForNextScene;
    static Dictionary<string, Action<string?>>? linkedWindows;
    readonly Dictionary<Type, Window> windows = [];
    Vector2 size;

    public static event Action<Window>? OnWindowAppears;
    public static event Action? OnWindowDisappears;

    /// <summary>The scene's manager; none between two scenes.</summary>
    public static WindowManager? Instance => instance.Alive() ?? (instance = Host.Current.Scenes.Find<WindowManager>());

    /// <summary>The window from the beginning of its show to the end of its close.</summary>
    public static Window? CurrentWindow => current.Alive();
    public static bool WindowIsVisible => CurrentWindow is not null;

    /// <summary>The windows that texts and news may open, by name. They get what stands behind the colon.</summary>
    public static Dictionary<string, Action<string?>> LinkedWindows => linkedWindows ??= [];

    /// <summary>Room at the left that the interface of a wide screen keeps for itself.</summary>
    public float LeftPadding { get; init; }
    public bool IsLandscape => Owner.Element is { } element && element.Width > element.Height;

    /// <summary>Opens a window that a link or the news names, such as "InstructionsWindow:salvo".</summary>
    public static void OpenWindow(string window)
    {
        var (name, argument) = ReadLink(window);
        if (LinkedWindows.TryGetValue(name, out var open))
            open(argument);
        else
            Host.Current.Log.Warning($"Window: {window} doesn't exist!");
    }

    public static bool HasWindow(string window) => LinkedWindows.ContainsKey(ReadLink(window).Name);

    /// <summary>Lets the current window go; what it has promised still runs.</summary>
    public static void CloseCurrentWindow(bool instantly = false)
    {
        if (instantly)
            CurrentWindow?.InstantHide();
        else
            CurrentWindow?.Hide();
    }

    /// <summary>Nothing shows and nothing waits any more, and no callback runs: another scene or a match takes over.</summary>
    public static void KillAllWindows()
    {
        ClearWindowsOnStack();
        CurrentWindow?.Kill();
    }

    /// <summary>Takes the current window away; the next one shows.</summary>
    public static void KillCurrentWindow() => CurrentWindow?.Kill();

    /// <summary>The instance of a window type. It is made when it is first needed, and hidden until its turn.</summary>
    internal T Find<T>() where T : Window, new()
    {
        if (windows.TryGetValue(typeof(T), out var known))
            return (T)known;
        var made = new SceneObject(typeof(T).Name, Owner).Add(new T());
        made.Owner.Active = false;
        windows[typeof(T)] = made;
        return made;
    }

    /// <summary>
    /// Words are written when a window is made, so each is made anew for its next showing. The one that shows keeps its words until then.
    /// </summary>
    void MakeAnew()
    {
        foreach (var window in windows.Values)
        {
            if (window != CurrentWindow)
                window.Discard();
        }
        windows.Clear();
    }

    static (string Name, string? Argument) ReadLink(string window) =>
        window.IndexOf(':', StringComparison.Ordinal) is >= 0 and var colon ? (window[..colon], window[(colon + 1)..]) : (window, null);

    protected override void Created()
    {
        if (instance.Alive() is { } other && other != this)
            Host.Current.Log.Error("There seems to be another instance of WindowManager!");
        instance = this;
        if (Owner.Element is null)
            Owner.Add(new Element()).Fill();
        size = Owner.Element!.Size;
        TextLinkExtension.LinkAction.TryAdd(LinkKind, new LinkObject { Action = OpenWindow });
        Localization.Changed += MakeAnew;
    }

    protected override void Started()
    {
        foreach (var request in keptForNextScene ?? [])
            Take(request);
        keptForNextScene = null;
    }

    protected override void Frame()
    {
        if (size == Owner.Element!.Size)
            return;
        size = Owner.Element.Size;
        CurrentWindow?.FollowScreen();
    }

    protected override void Destroyed()
    {
        Localization.Changed -= MakeAnew;
        foreach (var request in stackWindows)
            request.End();
        stackWindows.Clear();
    }
}
