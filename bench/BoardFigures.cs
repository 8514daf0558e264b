/*
 * Prints how long the pictures of a fleet take to load and render, then how many frames a second a
 * full board reaches in three variants. The picture figure needs no window and comes first; where
 * Display reports an obstacle, nothing more is measured. Otherwise one window serves the three
 * calls of PrintBoard, each with a host and a renderer of its own. PrintBoard has Build set up the
 * scene, replays the explosions, steps and draws 300 frames, and turns their mean time into frames
 * per second.
 */
using System.Diagnostics;
using System.Numerics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>How fast a busy board draws: ten ships, forty markers, three explosions that never end, and a display above them.</summary>
static class BoardFigures
{
    const int Width = 1280;
    const int Height = 720;
    const int Frames = 300;
    static readonly TimeSpan between = TimeSpan.FromSeconds(1.2);

    /// <summary>
    /// Columns and rows count from 0 at the upper left; Turn is in degrees about z. The index also
    /// picks the nation: entry 0 gets FleetType 1, entry 9 gets FleetType 10.
    /// </summary>
    static readonly (UnitType Unit, int Column, int Row, int Turn)[] fleet =
    [
        (UnitType.Battleship, 0, 2, 0), (UnitType.Carrier, 2, 1, 0), (UnitType.Cruiser, 7, 1, 90), (UnitType.Submarine, 5, 4, 0),
        (UnitType.Destroyer, 8, 4, 0),
        (UnitType.PatrolBoat, 1, 7, 270), (UnitType.SeaFortress, 4, 8, 0), (UnitType.Battleship, 7, 9, 90), (UnitType.Cruiser, 3, 6, 90),
        (UnitType.Destroyer, 7, 7, 90),
    ];

    public static void Print()
    {
        PrintPictures();
        if (Display.FindObstacle() is not null)
            return;
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        PrintBoard("Ten ships, 40 markers, 3 explosions, display", "goal 50 fps", isLow: false);
        PrintBoard("The same with a camera on a ship that sinks", "goal: a fifth less", isLow: false, hasInset: true);
        PrintBoard("The same with low display settings", "goal 90 fps", isLow: true);
        DesktopWindow.Close();
    }

    /// <summary>
    /// The watch starts after the registration, so it covers loading and rendering. Four keys are
    /// made for each unit type but SeaFortress; ToArray runs the lazy query once, so the loop below
    /// walks loaded pictures instead of loading them again.
    /// </summary>
    static void PrintPictures()
    {
        using var host = new HeadlessHost();
        BuiltInContent.Register(host.Assets);
        var watch = Stopwatch.StartNew();
        var pictures = Enum.GetValues<UnitType>().Where(static unit => unit != UnitType.SeaFortress)
            .SelectMany(static unit => ((string[])["sprite", "persp", "silSide", "silTop"]).Select(kind => kind + new ShipDesign(unit, FleetType.French).Name))
            .Select(key => host.Assets.Load<Image>(key)!).ToArray();
        foreach (var picture in pictures)
            picture.Render(1);
        Figure.Print($"The {pictures.Length} pictures of a fleet", watch.Elapsed.TotalSeconds, "s", "goal 0.3 s");
    }

    static void PrintBoard(string what, string goal, bool isLow, bool hasInset = false)
    {
        using var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        using var renderer = new Renderer();
        host.World.SparesTriangles = !Display.HasGraphicsCard();
        var explosions = Build(host, isLow);
        var inset = hasInset ? AddInset() : null;
        var time = new Figure(Frames);
        // Zero makes the first frame play the explosions at once; each start then sets the next
        // one 1.2 s of host time ahead.
        var due = TimeSpan.Zero;
        for (var frame = 0; frame < Frames; frame++)
        {
            if (host.Clock.Time >= due)
            {
                due = host.Clock.Time + between;
                explosions.ForEach(static particles => particles.Play());
            }
            // As a match does it on such a machine.
            if (frame % 2 == 0)
                inset?.Refresh();
            var start = Stopwatch.GetTimestamp();
            host.Step();
            renderer.Draw(Width, Height);
            ScreenFigures.Finish();
            // The first 100 of the 300 frames are left out as a warm-up, so 200 count.
            if (frame >= Frames / 3)
                time.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // A mean of 20 ms gives 1000 / 20 = 50 fps. Explosions restart and the inset refreshes on
        // only some frames, which a median could hide.
        Figure.Print(what, 1000 / time.Average, "fps", goal);
    }

    /// <summary>
    /// Returns the particles of the three explosions for PrintBoard to replay. With isLow that list
    /// is empty, the sea is missing and ships are flat pictures; grid, markers and display stay the
    /// same.
    /// </summary>
    static List<Particles> Build(HeadlessHost host, bool isLow)
    {
        BuiltInContent.Register(host.Assets);
        var camera = new SceneObject("Camera");
        camera.Pose.Position = new Vector3(0, 0, -20);
        camera.Add(new Camera { IsOrthographic = true, OrthographicSize = 5.6f, ClearColor = Rgba.Parse("#0E2A45"), Far = 40 });
        var board = new SceneObject("Board");
        board.Add(new LineGrid(10) { Color = Rgba.Parse("#7FD4E8").WithAlpha(0.35f) });
        if (!isLow)
            new SceneObject("Sea") { Pose = { Position = new Vector3(0, 0, 0.02f) } }.Add(new Sea());
        for (var i = 0; i < fleet.Length; i++)
            AddShip(host, board, fleet[i], (FleetType)(i + 1), isLow);
        // Two of each five markers are hits, which makes 16 hits and 24 misses. The cells repeat
        // after ten steps: 0, 10, 20 and 30 all land on column 0, row 0, so ten cells carry four
        // markers each.
        for (var i = 0; i < 40; i++)
            Put(board, i % 5 < 2 ? HitMarkerResourceSettings.Instance!.GetHitMarkerResource(i % 4) : host.Assets.Load<ObjectTemplate>("Grid/MissMarker")!,
                (i * 7) % 10, (i * 3) % 10);
        AddDisplay();
        string[] burning = isLow ? [] : ["MobileExplosion3D_5", "MobileExplosion3D_7", "MobileExplosion3D_11"];
        return [.. burning.SelectMany(
            (key, i) => Put(board, host.Assets.Load<ObjectTemplate>(key)!, 2 + (i * 3), 2 + (i * 2)).GetAllInTree<Particles>())];
    }

    static CameraImage AddInset()
    {
        var image = new CameraImage(400, 225) { IsLive = Display.HasGraphicsCard() };
        // Turning the parent swings the camera around the board's centre at a distance of 8, since
        // the camera's position is relative to Tilt.
        var tilt = new SceneObject("Tilt") { Pose = { Angles = new Vector3(-60, 0, 0) } };
        new SceneObject("Inset camera", tilt) { Pose = { Position = new Vector3(0, 0, -8) } }.Add(new Camera { FieldOfView = 32, Far = 90, Target = image });
        var canvas = new SceneObject("Inset");
        canvas.Add(new Canvas());
        var window = new SceneObject("Window", canvas);
        window.Add(new Element()).SizeDelta = new Vector2(333, 187);
        window.Add(new Picture { Image = image });
        return image;
    }

    static void AddShip(Host host, SceneObject board, (UnitType Unit, int Column, int Row, int Turn) place, FleetType nation, bool isLow)
    {
        var name = new ShipDesign(place.Unit, nation).Name;
        var ship = isLow ? new SceneObject(name, board) : host.Assets.Load<ObjectTemplate>($"gridmodel{name}")!.Make(board);
        ship.Pose.Position = PlaceOf(place.Column, place.Row);
        ship.Pose.Angles = new Vector3(0, 0, place.Turn);
        if (!isLow)
            return;
        var picture = host.Assets.Load<Image>($"sprite{name}")!;
        var flat = new SceneObject("Picture", ship);
        flat.Pose.Position = new Vector3(ShipPictures.CellsOf(place.Unit).Center, -0.1f);
        flat.Add(new Sprite { Image = picture, Size = new Vector2(picture.Width, picture.Height) });
    }

    static SceneObject Put(SceneObject board, ObjectTemplate template, int column, int row)
    {
        var made = template.Make(board);
        made.Pose.Position = PlaceOf(column, row);
        return made;
    }

    /// <summary>
    /// Cells are one unit wide and the board's centre is the origin; rows grow downwards. Column 0,
    /// row 0 gives (-4.5, 4.5) and column 9, row 9 gives (4.5, -4.5).
    /// </summary>
    static Vector3 PlaceOf(int column, int row) => new(column - 4.5f, 4.5f - row, 0);

    /// <summary>Panels and figures at both sides, as during a match.</summary>
    static void AddDisplay()
    {
        var canvas = new SceneObject("Display");
        canvas.Add(new Canvas());
        for (var i = 0; i < 12; i++)
        {
            var panel = new SceneObject("Panel", canvas);
            // Even panels go left, odd ones right, in six rows. The whole-number division pairs
            // them: 4 and 5 both give 2, so panel 5 gets x = 1 and y = 1 - 2 / 6, about 0.67.
            var corner = new Vector2(i % 2, 1 - (i / 2 / 6f));
            panel.Add(new Element()).Place(corner, corner, corner, new Vector2(i % 2 == 0 ? 20 : -20, -12), new Vector2(200, 84));
            panel.Add(new Picture { Tint = Rgba.Parse("#16324F").WithAlpha(0.9f) });
            var text = new SceneObject("Text", panel);
            text.Add(new Element()).Fill();
            text.Add(new Label { Text = $"SCORE {i * 150}", Style = new TextStyle(Font.CondensedBold, 26) });
        }
    }
}
