/*
 * Finds the cost of one moving, fully dressed player plate as a difference. The same scene is
 * measured without plates and then with ten, through ScreenFigures.Measure, and the difference is
 * divided by ten. Print opens the window before both measurements and closes it after them, since
 * each makes its own renderer.
 */
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>What plates cost that wear everything, with both effects, while they move over the screen.</summary>
static class PlateFigures
{
    const int Plates = 10;
    const int Width = 1280;
    const int Height = 720;

    public static void Print()
    {
        if (Display.FindObstacle() is { } obstacle)
        {
            Console.WriteLine($"Nothing measured. {obstacle}");
            return;
        }
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        var (none, noBytes) = Measure(0);
        var (all, bytes) = Measure(Plates);
        DesktopWindow.Close();
        // What the empty scene costs is taken off first: 1.2 ms with ten plates and 0.2 ms without
        // give 0.1 ms for a plate.
        Figure.Print("A dressed plate that moves: our work in a frame", (all - none) / Plates, "ms", "goal 0.1 ms");
        Figure.Print("    allocated", (bytes - noBytes) / Plates, "B", "");
    }

    static (double Milliseconds, double Bytes) Measure(int count)
    {
        using var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        using var renderer = new Renderer();
        BuiltInContent.Register(host.Assets);
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        // ToArray makes the plates at once, so that building them falls outside the measured
        // frames.
        var plates = Enumerable.Range(0, count).Select(i =>
        {
            var plate = PlayerPlate.Make(canvas);
            plate.Init(
                new HumanPlayerData
                {
                    Name = "Admiral", CountryFlag = "NO", ExperiencePoints = 90_000, ShortStatistics = new() { ["gw"] = 901L, ["gl"] = 400L },
                    NameplateId = 15, FrameId = 1, OuterFrameId = 1, EmblemId = 6, NameplateEffectId = 4, PortraitEffectId = 104,
                },
                GameType.None);
            return plate.Owner.Element!;
        }).ToArray();
        return ScreenFigures.Measure(host, renderer, frame =>
        {
            for (var i = 0; i < plates.Length; i++)
            {
                // Three plates to a row, 320 apart, with rows 120 apart. Plate 4 is in column 1 of
                // row 1, at y 140 and at x 360, give or take 20. The sine repeats after about 188
                // frames, so the plates move in nearly every frame.
                plates[i].PutInto(new Area(
                    40 + (i % 3 * 320) + (20 * MathF.Sin(frame / 30f)), 20 + (i / 3 * 120), PlayerPlate.Width, PlayerPlate.Height));
            }
        });
    }
}
