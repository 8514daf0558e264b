namespace Brinewake.Engine;

/// <summary>
/// The current run: its clock, scenes, singletons and devices. A frame goes: touches and keys, ticks, component frames,
/// routines, tweens, late frames, layout, drawing, end-of-frame routines.
/// </summary>
public abstract class Host : IDisposable
{
    static Host? current;
    static readonly AsyncLocal<Host?> servedHere = new();
    readonly System.Collections.Concurrent.ConcurrentQueue<Action> posted = new();

    static Host() => System.Diagnostics.Trace.Listeners.Add(new TraceToLog());

    protected Host(HostSettings settings)
    {
        current = this;
        Settings = settings;
        Log = new Log();
        Clock = new FrameClock(settings.Now);
        Pace = new Pace(Clock);
        Chance = new Chance(settings.Seed);
        Screen = new Screen(settings.Width, settings.Height);
        Preferences = new Preferences(settings);
        Secrets = new Secrets(settings.DataFolder);
        Assets = new Assets();
        Roster = new Roster();
        Routines = new Routines();
        Tweens = new Tweens();
        Scenes = new Scenes();
        Touches = new TouchInput();
        Keys = new KeyInput();
    }

    public static Host Current => current ?? throw new InvalidOperationException("No host is running.");
    public static bool Exists => current is not null;

    /// <summary>
    /// The run for which this thread works, should there be several: threads and tasks inherit it from who started them. Whoever comes
    /// from another thread asks for this one and posts to it.
    /// </summary>
    public static Host Served => servedHere.Value ?? Current;

    public HostSettings Settings { get; }
    public Log Log { get; }
    public FrameClock Clock { get; }
    public Pace Pace { get; }
    public Chance Chance { get; }
    public Screen Screen { get; }
    public Preferences Preferences { get; }
    public Secrets Secrets { get; }
    public Assets Assets { get; }
    public Scenes Scenes { get; }
    public TouchInput Touches { get; }
    public KeyInput Keys { get; }
    public World World { get; } = new();
    public AudioMixer Audio { get; } = new();
    public Platform Platform { get; protected init; } = new();
    public bool IsQuitting { get; private set; }
    public bool IsMinimised { get; private set; }

    /// <summary>Raised with true when the window was minimised and with false when it is back. Losing focus is not leaving.</summary>
    public event Action<bool>? MinimisedChanged;
    public event Action? Quitting;

    /// <summary>Raised when the machine runs out of memory: let go of what can be had again.</summary>
    public event Action? MemoryRanLow;

    internal Roster Roster { get; }
    internal Routines Routines { get; }
    internal Tweens Tweens { get; }
    internal Dictionary<Type, Component> Singletons { get; } = [];
    internal List<Canvas> Canvases { get; } = [];
    internal List<Curtain> Curtains { get; } = [];
    internal bool HasNewPictures { get; set; }
    internal Layouts Layouts { get; } = new();

    /// <summary>Runs an action at the beginning of the next frame. The one operation that other threads may call.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>How many files are being fetched from the web.</summary>
    internal int FilesOnTheirWay { get; set; }

    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Guarded.Tell("A farewell failed", Quitting);
        Preferences.Save();
    }

    public void ReportLowMemory() => Guarded.Tell("Memory could not be freed", MemoryRanLow);

    public virtual void Dispose()
    {
        Scenes.Clear();
        Preferences.Save();
        if (ReferenceEquals(current, this))
            current = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>Lets this thread, and those that it starts, work for a run; for none it is the current one.</summary>
    internal static void Serve(Host? host) => servedHere.Value = host;

    /// <summary>Forgets the run as if its process had been killed: nothing is told, nothing is saved.</summary>
    internal void Abandon() => current = null;

    private protected bool HasPosted => !posted.IsEmpty;

    /// <summary>Runs one frame of this real length.</summary>
    protected void RunFrame(TimeSpan elapsed)
    {
        Clock.Advance(elapsed);
        Preferences.BeginFrame();
        RunPosted();
        ReadInput();
        Scenes.FinishLoading();
        Touches.Update();
        Keys.Update();
        Roster.RunStarts();
        for (var ticks = Clock.TakeTicks(); ticks > 0; ticks--)
        {
            Roster.RunTicks();
            Routines.Resume(WaitKind.Tick);
        }
        Roster.RunFrames();
        Routines.Resume(WaitKind.Frame);
        Tweens.Advance(Clock);
        Roster.RunLateFrames();
        Preferences.BeginSaving();
        LayOut();
        Draw();
        Preferences.AwaitSaving();
        Show();
        Routines.Resume(WaitKind.EndOfFrame);
        Keys.EndFrame();
        Preferences.EndFrame();
    }

    void RunPosted()
    {
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var action); left--)
            Guarded.Run("A posted action failed", action);
    }

    /// <summary>Feeds <see cref="Touches"/>, <see cref="Keys"/> and <see cref="Screen"/> with what came since the last frame.</summary>
    protected virtual void ReadInput() { }

    protected virtual void LayOut() => Canvas.LayOutAll();

    protected virtual void Draw() { }

    /// <summary>Puts on the screen what was drawn. What has led to it is stored by then, so that nobody can take back what he has seen.</summary>
    protected virtual void Show() { }

    protected void RaiseMinimised(bool minimised)
    {
        IsMinimised = minimised;
        Guarded.Tell("The window's change could not be handled", MinimisedChanged, minimised);
    }
}
