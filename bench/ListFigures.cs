/*
 * Measures a window with 100 portraits: how long it takes to open, over 20 fresh hosts, and what
 * one ticking clock in it costs a frame. NewHost and Draw prepare a menu that has been drawn once
 * before the window opens; HistoryFigures uses both. PlayersWindow fills the rows, and PrintClocks
 * finds the clocks in them by name.
 */
using System.Diagnostics;
using System.Globalization;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>A window with a hundred players: how long it takes to open, and what their running clocks cost.</summary>
static class ListFigures
{
    internal const int Width = 1280;
    internal const int Height = 720;
    const int Players = 100;
    const int Frames = 600;

    public static void Print()
    {
        if (Display.FindObstacle() is not null)
            return;
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        var opening = new Figure(20);
        for (var i = 0; i < 20; i++)
        {
            using var host = NewHost();
            using var renderer = new Renderer();
            Draw(host, renderer);
            var start = Stopwatch.GetTimestamp();
            PlayersWindow.ShowWindow();
            host.Step();
            renderer.Draw(Width, Height);
            var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (i == 0)
                Figure.Print("A window with 100 portraits, the first of a run", taken, "ms", "");
            // The first run goes in here too, so the median is index 10 of 20 sorted values.
            opening.Add(taken);
        }
        Figure.Print("A window with 100 portraits opens", opening.Median, "ms", "goal 16 ms");
        PrintClocks();
        DesktopWindow.Close();
    }

    /// <summary>Frames with and without a tick take turns, so that other work on the machine weighs on both alike.</summary>
    static void PrintClocks()
    {
        using var host = NewHost();
        using var renderer = new Renderer();
        PlayersWindow.ShowWindow();
        host.Step(1.0);
        // The name is the one PlayersWindow.Build gives to each clock; if the two differed, the
        // count would be 0 and the division at the end would give no usable number.
        var clocks = host.Scenes.Find<PlayersWindow>()!.Owner.GetAllInTree<Label>().FindAll(static label => label.Owner.Name == "Clock");
        var (calm, busy) = (new Figure(Frames), new Figure(Frames));
        for (var frame = 0; frame < 2 * Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame % 2 == 0)
                clocks.ForEach(clock => clock.Text = times[frame / 2 % times.Length]);
            host.Step();
            renderer.Draw(Width, Height);
            var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            ScreenFigures.Finish();
            // Skips frames 0 to 300. Of the rest, even frames had their clocks set and odd ones
            // did not.
            if (frame > Frames / 2)
                (frame % 2 == 0 ? busy : calm).Add(taken);
        }
        // The difference of the medians is the cost of all clocks together: 5 ms against 4 ms with
        // 100 clocks gives 0.01 ms for one.
        Figure.Print($"One of {clocks.Count} clocks that tick in it, drawn", (busy.Median - calm.Median) / clocks.Count, "ms", "goal 0.05 ms");
    }

    /// <summary>
    /// Made in advance, so that formatting is not part of a measured frame. It runs from 9:50 to
    /// 29:49, of which the 600 ticks use the part up to 19:49.
    /// </summary>
    static readonly string[] times = [.. Enumerable.Range(590, 1200).Select(static second => string.Create(CultureInfo.InvariantCulture, $"{second / 60}:{second % 60:00}"))];

    /// <summary>
    /// The caller owns the host and has to dispose of it.
    /// </summary>
    internal static HeadlessHost NewHost()
    {
        var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        BuiltInContent.Register(host.Assets);
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        var menu = Kit.Screen(canvas, "SETTINGS", static () => { });
        Kit.SecondaryButton(Kit.Card(menu), text: "Players");
        new SceneObject("Windows", canvas).Add(new WindowManager());
        return host;
    }

    internal static void Draw(HeadlessHost host, Renderer renderer)
    {
        host.Step();
        renderer.Draw(Width, Height);
        ScreenFigures.Finish();
    }

    sealed class PlayersWindow : Window<PlayersWindow>
    {
        public static void ShowWindow() => Open();

        protected override void Build()
        {
            var body = BuildBody(WindowSize.MediumLarge);
            Kit.Headline(body, text: "Players");
            Kit.Rows(body).Add(Enumerable.Range(0, Players), static (row, i) =>
            {
                Kit.DressEntry(row);
                Kit.Picture(row, Avatar.GetAvatar(AvatarType.PortraitPerson_1 + (i % 60)), 56, 56);
                Kit.Typed(row, $"Player {i}").Sized(share: 1);
                Kit.Figure(row, "9:50", TextAlign.Right, "Clock");
            }, 72);
            BuildButtons(body, count: 0);
        }
    }
}
