using System.Diagnostics;
using System.Globalization;
using Brinewake.Engine;
using Brinewake.Engine.Desktop;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Bench;

/// <summary>A window with a hundred players: how long it takes to open, and what their running clocks cost.</summary>
static class ListFigures
{
    const int Width = 1280;
    const int Height = 720;
    const int Players = 100;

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
            Draw(host, renderer);
            var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            if (i == 0)
                Figure.Print("A window with 100 portraits, the first of a run", taken, "ms", "");
            opening.Add(taken);
        }
        Figure.Print("A window with 100 portraits opens", opening.Median, "ms", "goal 16 ms");
        PrintClocks();
        DesktopWindow.Close();
    }

    static void PrintClocks()
    {
        using var host = NewHost();
        using var renderer = new Renderer();
        PlayersWindow.ShowWindow();
        host.Step(1.0);
        var clocks = new SceneObject[] { host.Scenes.Find<PlayersWindow>()!.Owner }[0].GetAllInTree<Label>().Where(static label => label.Owner.Name == "Clock").ToList();
        var (calm, _) = ScreenFigures.Measure(host, renderer, static _ => { });
        var (busy, _) = ScreenFigures.Measure(host, renderer, frame =>
        {
            foreach (var clock in clocks)
                clock.Text = times[frame % times.Length];
        });
        Console.WriteLine($"{clocks.Count} clocks, calm {calm:F3}, busy {busy:F3}");
        Figure.Print("A clock that ticks in it, drawn", (busy - calm) / clocks.Count, "ms", "goal 0.05 ms");
    }

    static readonly string[] times = [.. Enumerable.Range(590, 1200).Select(static second => string.Create(CultureInfo.InvariantCulture, $"{second / 60}:{second % 60:00}"))];

    static HeadlessHost NewHost()
    {
        var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        BuiltInContent.Register(host.Assets);
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        new SceneObject("Windows", canvas).Add(new WindowManager());
        return host;
    }

    static void Draw(HeadlessHost host, Renderer renderer)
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
            var list = Kit.List(body).Content!.Owner;
            for (var i = 0; i < Players; i++)
            {
                var row = Kit.EntryCard(list);
                Kit.Picture(row, Avatar.GetAvatar(AvatarType.PortraitPerson_1 + (i % 60)), 56, 56);
                Kit.Typed(row, $"Player {i}").Sized(share: 1);
                Kit.Figure(row, "9:50", TextAlign.Right, "Clock");
            }
            BuildButtons(body, count: 0);
        }
    }
}
