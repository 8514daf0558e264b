/*
 * Measures windows with long lists of pictures and a frame with one large ship. InWindow opens the
 * desktop window around a measurement, since the renderers need it, and closes it after they are
 * disposed. PrintList repeats the whole visit 15 times, each with a new host and renderer, and
 * takes the time to open, the longest scrolling step and the memory added. PrintShip draws one
 * model over 200 frames instead.
 */
using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>Windows full of pictures, and a ship that fills the screen.</summary>
static class PictureFigures
{
    const int Width = 1280;
    const int Height = 720;
    const int Runs = 15;
    const int Frames = 200;

    public static void PrintShips() => InWindow(static () =>
    {
        PrintList<BlueprintsExtendedWindow>(
            "The list of all 84 ships", "goal 30 ms", static () => BlueprintsExtendedWindow.ShowWindow(Blueprint.GetAllBlueprints()));
        PrintShip();
    });

    public static void PrintPortraits() => InWindow(static () => PrintList<SelectPortraitWindow>(
        $"The {Avatar.DefaultList.Count(static face => !face.IsFetched)} portraits", "goal 50 ms", SelectPortraitWindow.ShowWindow));

    /// <summary>
    /// Prints nothing when there is an obstacle to a display. The action has to dispose its
    /// renderers before it returns, because the window closes right after.
    /// </summary>
    static void InWindow(Action print)
    {
        if (Display.FindObstacle() is not null)
            return;
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        print();
        DesktopWindow.Close();
    }

    static void PrintList<T>(string what, string goal, Action open) where T : Window
    {
        var (opening, scrolling, memory) = (new Figure(Runs), new Figure(Runs), new Figure(Runs));
        for (var run = 0; run < Runs; run++)
        {
            using var host = NewHost();
            using var renderer = new Renderer();
            // Sixty frames go by before the baseline is taken, so the work of a starting host is
            // in neither the time nor the memory.
            Draw(host, renderer, 60);
            var before = Measure();
            // Opening covers the call, one step and one draw. The memory is measured before the
            // clock starts, because its forced collections are slow.
            var start = Stopwatch.GetTimestamp();
            open();
            host.Step();
            renderer.Draw(Width, Height);
            opening.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // The player looks at all of them.
            var list = host.Scenes.Find<T>()!.Owner.GetAllInTree<RowList>()[0];
            var longest = 0.0;
            // Every fifth entry is enough to walk the list: with a Count of 12 it goes to 0, 5 and
            // 10.
            for (var entry = 0; entry < list.Count; entry += 5)
            {
                start = Stopwatch.GetTimestamp();
                list.ShowRow(entry);
                host.Step();
                // The worst jump of the run is kept, since one slow frame is what a player
                // notices. Drawing is not in it, only ShowRow and the step.
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                Draw(host, renderer, 10);
            }
            scrolling.Add(longest);
            // The growth of the working set in bytes, divided by 1,048,576. It is taken while the
            // window is still open and the host alive.
            memory.Add((Measure() - before) / (double)(1 << 20));
        }
        Figure.Print($"{what}: open after", opening.Median, "ms", goal);
        Figure.Print("    our longest work in a frame that scrolls", scrolling.Median, "ms", "goal 16 ms");
        Figure.Print("    added, when all were seen", memory.Median, "MB", "goal 10 MB");
    }

    static void PrintShip()
    {
        using var host = NewHost();
        using var renderer = new Renderer();
        var view = Kit.Box(host.Scenes.Find<Canvas>()!.Owner, "Ship").Add(new ModelView());
        view.Init(new Blueprint(UnitType.Battleship, FleetType.Neutral), null);
        Draw(host, renderer, 60);
        var frame = new Figure(Frames);
        for (var i = 0; i < Frames; i++)
        {
            // Unlike the opening above, this time includes the wait in Finish, so it is the whole
            // frame.
            var start = Stopwatch.GetTimestamp();
            Draw(host, renderer, 1);
            frame.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Figure.Print("A frame with one ship that fills the screen", frame.Median, "ms", "");
    }

    /// <summary>
    /// Gives the working set of the whole process, not just the managed heap. The first collection
    /// finds objects with finalizers, the wait lets these run, and the second collection frees what
    /// they held on to.
    /// </summary>
    static long Measure()
    {
        // What was only needed on the way is given back, or it would count.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        using var process = Process.GetCurrentProcess();
        return process.WorkingSet64;
    }

    /// <summary>
    /// Makes a host with a canvas and a window manager. The host must come first: the scene objects
    /// are made without naming one, yet are found through its scenes later.
    /// </summary>
    static HeadlessHost NewHost()
    {
        var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        BuiltInContent.Register(host.Assets);
        Options.Init();
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        new SceneObject("Windows", canvas).Add(new WindowManager());
        return host;
    }

    static void Draw(HeadlessHost host, Renderer renderer, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Step();
            renderer.Draw(Width, Height);
            ScreenFigures.Finish();
        }
    }
}
