/*
 * Measures the engine on a fixed grid of 300 cells: first without a window, then drawn in one, and
 * last beside a plain Raylib loop for comparison. Build makes the grid and hands out its labels,
 * whose texts the measured loops change. Measure and Finish are the shared tools that other
 * figures use too: Measure times the work of a frame, and Finish, which needs the open window,
 * shows it outside the timed span.
 */
using System.Diagnostics;
using System.Numerics;
using Brinewake.Engine.Desktop;
using Raylib_cs;
using Color = Raylib_cs.Color;
using Font = Brinewake.Engine.Font;

namespace Brinewake.Bench;

/// <summary>A screen of 300 elements with 60 labels: what a frame costs in a window and without one.</summary>
static class ScreenFigures
{
    /// <summary>
    /// Elements must be a multiple of Labels, here five to one, or Build would count past the end
    /// of its array of labels.
    /// </summary>
    const int Elements = 300;
    const int Labels = 60;
    const int Columns = 20;
    const int Frames = 1200;
    const int Width = 1280;
    const int Height = 720;

    public static void Print()
    {
        PrintHeadless();
        if (Display.FindObstacle() is { } obstacle)
        {
            Console.WriteLine($"Nothing measured in a window. {obstacle}");
            return;
        }
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        PrintWindow();
        PrintBareLoop();
        DesktopWindow.Close();
    }

    static void PrintHeadless()
    {
        using var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        var labels = Build();
        const int rounds = 15, frames = 20_000;
        var speed = new Figure(rounds);
        for (var round = 0; round < rounds; round++)
        {
            var watch = Stopwatch.StartNew();
            for (var frame = 0; frame < frames; frame++)
            {
                // One label changes in each frame, in turn. Label 0 gets the numbers at 0, 60 and
                // 120, and as 60 and 997 share no factor, its text differs from the one before.
                labels[frame % Labels].Text = Changing(frame);
                host.Step();
            }
            // Frames by seconds: 20,000 frames in 0.8 s are 25,000 fps.
            speed.Add(frames / watch.Elapsed.TotalSeconds);
        }
        Figure.Print("300 elements, 60 labels, one changing, without a window", speed.Median, "fps", "goal 20,000 fps");
    }

    static void PrintWindow()
    {
        using var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        using var renderer = new Renderer();
        var labels = Build();
        var (calm, calmBytes) = Measure(host, renderer, static _ => { });
        var (busy, busyBytes) = Measure(host, renderer, frame => labels[frame % Labels].Text = Changing(frame));
        Figure.Print("300 elements, 60 labels, nothing changing: a frame", calm, "ms", "");
        Figure.Print("    allocated", calmBytes, "B", "goal 0 B");
        Figure.Print("300 elements, 60 labels, one changing: a frame", busy, "ms", "goal 0.5 ms");
        Figure.Print("    allocated", busyBytes, "B", "goal 3072 B");
    }

    /// <summary>
    /// Runs 1200 frames and gives the medians of time and allocated bytes. The change gets the
    /// number of the frame and is itself part of both. The caller's window must be open, because
    /// each frame is drawn.
    /// </summary>
    public static (double Milliseconds, double Bytes) Measure(HeadlessHost host, Renderer renderer, Action<int> change)
    {
        var time = new Figure(Frames);
        var bytes = new Figure(Frames);
        for (var frame = 0; frame < Frames; frame++)
        {
            // Counts this thread alone; what other threads allocate does not show up here.
            var before = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            change(frame);
            host.Step();
            renderer.Draw(Width, Height);
            var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            // Comes after both readings, so that neither the wait for the graphics nor its
            // allocations are counted.
            Finish();
            // The first 400 frames warm things up and are dropped, which leaves 800 for the
            // medians.
            if (frame < Frames / 3)
                continue;
            time.Add(taken);
            bytes.Add(allocated);
        }
        return (time.Median, bytes.Median);
    }

    /// <summary>The same number of quads straight from the library, a texture for each label, so that the ratio can be read on any machine.</summary>
    static void PrintBareLoop()
    {
        var textures = new Texture2D[Labels];
        for (var i = 0; i < Labels; i++)
        {
            var image = Raylib.GenImageColor(40, 24, Color.White);
            textures[i] = Raylib.LoadTextureFromImage(image);
            Raylib.UnloadImage(image);
        }
        var time = new Figure(Frames);
        for (var frame = 0; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            // Twenty to a row: quad 45 is in column 5 of row 2, at 300, 80.
            for (var i = 0; i < Elements; i++)
                Raylib.DrawRectangle(i % Columns * 60, i / Columns * 40, 50, 30, Color.DarkBlue);
            // Each texture is a different one, so the library cannot join these quads into one
            // draw call.
            foreach (var texture in textures)
                Raylib.DrawTexture(texture, 20, 20, Color.White);
            // Raylib gathers quads and sends them later. Sending them here puts that work inside
            // the measured time.
            Rlgl.DrawRenderBatchActive();
            time.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Finish();
        }
        foreach (var texture in textures)
            Raylib.UnloadTexture(texture);
        Figure.Print("A bare Raylib loop with the same quads: a frame", time.Median, "ms", "");
    }

    /// <summary>Shows the frame and waits until it is drawn, so that the next one does not pay for it.</summary>
    public static unsafe void Finish()
    {
        DesktopWindow.PollEvents();
        DesktopWindow.ShowDrawing();
        // Reading one pixel back makes the processor wait until the graphics are done. The library
        // allocates the memory for it, so it must be freed here, or each frame would leak a
        // little.
        Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
    }

    /// <summary>
    /// Starts over after 997 frames, so a frame number from zero up stays within the array.
    /// </summary>
    static string Changing(int frame) => numbers[frame % numbers.Length];

    /// <summary>Made beforehand, so that only the engine's own work is counted.</summary>
    static readonly string[] numbers = [.. Enumerable.Range(1000, 997).Select(static number => $"{number}")];

    static Label[] Build()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        var labels = new Label[Labels];
        for (var i = 0; i < Elements; i++)
        {
            var holder = new SceneObject($"Cell {i}", canvas);
            // Cell 45 is in column 5 of row 2, at 270, 86. The cells are 6 smaller than their
            // spacing both ways, so they do not overlap.
            holder.Add(new Element()).Place(
                Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(10 + (i % Columns * 52), 10 + (i / Columns * 38)), new Vector2(46, 32));
            // Cells 0, 5, 10 and so on to 295 become labels 0 to 59; the others get a tinted
            // picture.
            if (i % (Elements / Labels) == 0)
                labels[i / (Elements / Labels)] = holder.Add(new Label { Text = numbers[i], Style = new TextStyle(Font.CondensedBold, 18) });
            else
                holder.Add(new Picture { Tint = new Rgba(0.1f, 0.3f, 0.5f, 0.8f) });
        }
        return labels;
    }
}
