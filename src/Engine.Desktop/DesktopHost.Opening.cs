using System.Diagnostics;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// A window takes longer to open than the game to get ready. So the run begins on a worker meanwhile, and its frames go undrawn until
/// there is something to draw them on. From then on the window's thread runs them all.
/// </summary>
public sealed partial class DesktopHost
{
    /// <summary>How many frames a scene needs to set out its parts.</summary>
    const int FramesToSetOut = 3;
    static readonly TimeSpan rest = TimeSpan.FromMilliseconds(1);

    /// <summary>Pauses are for the eye, and nobody watches yet: by so much the first frames may hurry through them.</summary>
    static readonly TimeSpan haste = TimeSpan.FromMilliseconds(500);

    /// <summary>So long an empty window may wait for the scene after the first, which comes sooner while nothing is drawn.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(300);

    /// <summary>Opens the window, and lets the run begin beside that; none where there is no display.</summary>
    public static DesktopHost? TryOpen(HostSettings settings, Action begin)
    {
        var display = new TaskCompletionSource<bool>();
        using var ending = new CancellationTokenSource();
        var making = new Task<DesktopHost>(() => new DesktopHost(settings with { RunsOnWhileSaving = true }), TaskCreationOptions.LongRunning);
        var beginning = making.ContinueWith(
            made =>
            {
                if (display.Task.Result)
                    made.Result.RunAhead(begin, ending.Token);
            },
            TaskContinuationOptions.ExecuteSynchronously);
        // Not sooner: what follows a task that is done already would run here, and wait for this thread.
        making.Start();
        display.SetResult(Display.FindObstacle() is null);
        var isOpen = display.Task.Result && TryOpenWindow(settings);
        ending.CancelAfter(isOpen ? patience : TimeSpan.Zero);
        var host = making.GetAwaiter().GetResult();
        if (isOpen)
            host.PrepareWindow(settings.FirstShaders);
        beginning.GetAwaiter().GetResult();
        if (isOpen)
            host.TakeWindow();
        else
            host.Dispose();
        return isOpen ? host : null;
    }

    static bool TryOpenWindow(HostSettings settings)
    {
        MacLinks.Listen();
        var icon = Task.Run(() => settings.Icon is { } sign ? DesktopWindow.DrawIcon(sign) : []);
        if (!DesktopWindow.TryOpen(settings.Title, settings.Width, settings.Height, isHidden: false))
            return false;
        DesktopWindow.SetIcon(icon.Result);
        return true;
    }

    /// <summary>
    /// Runs frames until the window is there and has waited. The first scene is passed through; what follows it sets out its parts, and
    /// then waits for the player's eyes.
    /// </summary>
    void RunAhead(Action begin, CancellationToken ending)
    {
        Audio.IsOpening = true;
        begin();
        var (scenes, framesInLast, hurried) = (0, 0, TimeSpan.Zero);
        isPassingThrough = true;
        Scenes.Loaded += Count;
        var watch = Stopwatch.StartNew();
        for (var last = TimeSpan.Zero; framesInLast < FramesToSetOut && !ending.IsCancellationRequested && !IsQuitting; Thread.Sleep(rest))
        {
            if (hurried < haste)
                hurried += FrameClock.TickLength;
            var now = watch.Elapsed + hurried;
            RunFrame(now - last);
            last = now;
            if (scenes > 1)
                framesInLast++;
        }
        Scenes.Loaded -= Count;
        isPassingThrough = false;

        void Count(Scene scene) => isPassingThrough = ++scenes < 2;
    }

    /// <summary>Does what the window needs and the run does not, which may still be on its worker.</summary>
    void PrepareWindow(IEnumerable<ShaderSource> shaders)
    {
        if (lastPlace is { } known)
        {
            place = known;
            DesktopWindow.ReturnTo(known);
        }
        renderer.Rehearse(shaders);
        DesktopWindow.ShowDrawing();
    }

    void TakeWindow()
    {
        desktop.HasWindow = true;
        OpenSound();
        World.SparesTriangles = !Display.HasGraphicsCard();
        // After what the first frames have asked of the window, before anybody knew its screen.
        if (lastPlace is null)
            Post(DesktopWindow.FitScreen);
    }

    void OpenSound()
    {
        Task.Run(() =>
        {
            var isThere = AudioOutput.TryOpenDevice();
            Post(() => TakeSound(isThere));
        });
    }

    void TakeSound(bool isThere)
    {
        Audio.IsOpening = false;
        if (isThere)
            sound = new AudioOutput(Audio);
        else
            Log.Info("There is no sound device; the game stays silent.");
    }
}
