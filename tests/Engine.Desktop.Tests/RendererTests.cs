using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class RendererTests() : SceneTest(200, 100)
{
    static readonly Rgba red = new(1, 0, 0);
    static readonly Rgba green = new(0, 1, 0);
    static readonly Rgba blue = new(0, 0, 1);

    [Fact]
    public void Cameras_share_the_screen_by_viewport_layer_and_depth()
    {
        Look(new Camera { ClearColor = red, Viewport = new Area(0, 0, 0.5f, 1) });
        Look(new Camera { ClearColor = blue, Viewport = new Area(0.5f, 0, 0.5f, 1), Layers = 1 << 3 });
        Look(new Camera { Depth = 5, Layers = 1 << 4 });
        Flat(green, layer: 3);
        Flat(Rgba.White, layer: 4).Pose.Position = new Vector3(0, 2, 0);
        Assert.Equal("red", ColorAt(10, 50));
        Assert.Equal("green", ColorAt(150, 50));
        Assert.Equal("blue", ColorAt(110, 10));
        Assert.Equal("white", ColorAt(100, 70));
    }

    [Fact]
    public void A_camera_picture_stands_upright_where_it_is_shown_and_where_it_is_read()
    {
        var picture = new CameraImage(60, 40) { IsLive = false };
        Look(new Camera { ClearColor = blue, Target = picture, Layers = 2 });
        var upper = Flat(green, layer: 1);
        upper.Pose.Position = new Vector3(-3, 3, 0);
        Assert.Null(picture.Read());
        OnCanvas("Shown", new Picture { Image = picture });
        Assert.Equal("green", ColorAt(45, 80));
        Assert.Equal("blue", ColorAt(45, 20));
        Assert.Equal("blue", ColorAt(155, 80));
        var read = picture.Read()!;
        Assert.Equal("green", Name(read, 14, 8));
        Assert.Equal("blue", Name(read, 14, 32));

        upper.Active = false;
        Assert.Equal("green", ColorAt(45, 80));
        picture.Refresh();
        Assert.Equal("blue", ColorAt(45, 80));
    }

    [Fact]
    public void A_canvas_is_drawn_into_a_picture_and_nowhere_else()
    {
        var picture = new CameraImage(60, 40) { IsLive = false };
        var root = new SceneObject("Aside");
        root.Add(new Canvas { Target = picture, Units = 40 });
        var cut = new SceneObject("Cut", root);
        cut.Add(new Element()).Place(new(0, 0.5f), Vector2.One, new(0.5f), default, default);
        cut.Add(new Mask());
        var wide = new SceneObject("Wide", cut);
        wide.Add(new Element()).Place(default, new(0, 1), new(0, 0.5f), default, new(30, 80));
        wide.Add(new Picture { Tint = green, TakesTouches = true });
        Assert.Equal("black", ColorAt(20, 70));
        var read = picture.Read()!;
        Assert.Equal("green", Name(read, 10, 10));
        Assert.All(new[] { (10, 30), (50, 10) }, place => Assert.Equal(0, read.Pixels[((place.Item2 * 60) + place.Item1) * 4 + 3]));
        Assert.Null(Canvas.ElementAt(new Vector2(20, 70)));
    }

    [Fact]
    public void Camera_pictures_that_come_and_go_disturb_no_drawing()
    {
        Host.Screen.Resize(200, 900); // beyond the window behind the pictures, so that what is drawn there by mistake is missed
        OnCanvas("Around", new Picture { Tint = green });
        for (var frame = 0; frame < 70; frame++)
        {
            var shown = OnCanvas("Shown", new Picture { Image = new CameraImage(60, 40) }, width: 0.1f);
            Assert.Equal("green", ColorAt(155, 880));
            shown.Destroy();
            if (frame % 20 == 0)
                GC.Collect();
        }
    }

    [Fact]
    public void What_a_closed_curtain_hides_is_not_drawn()
    {
        var picture = new CameraImage(200, 100);
        Look(new Camera { ClearColor = blue });
        Look(new Camera { ClearColor = green, Target = picture });
        var upperLeft = Flat(red);
        upperLeft.Pose.Position = new Vector3(-8, 3, 0);
        var (inWorld, behind, before) = (new CountingInWorld(), new Counting(), new Counting());
        upperLeft.Add(inWorld);
        OnCanvas("Behind", behind);
        var front = OnCanvas("Front", new Picture { Image = picture });
        var group = front.GetOrAdd<ElementGroup>();
        OnCanvas("Before", before, width: 0.1f);
        var isOpen = ("red", "green", 2, 1, 1);
        Assert.Equal(isOpen, Drawn());

        // Its camera draws on the screen itself, which must look the same.
        front.Add(new Curtain());
        var isClosed = ("red", "green", 1, 0, 1);
        Assert.Equal(isClosed, Drawn());
        group.Opacity = 0.99f;
        Assert.Equal(isOpen, Drawn());
        group.Opacity = 1;
        front.Element!.Position = new Vector2(1, 0);
        Assert.Equal(isOpen, Drawn());
        front.Element.Position = default;
        Assert.Equal(isClosed, Drawn());

        (string, string, int, int, int) Drawn()
        {
            // The first time pictures are made, also those that wait behind.
            TakePicture();
            (inWorld.Times, behind.Times, before.Times) = (0, 0, 0);
            var bitmap = TakePicture();
            return (Name(bitmap, 20, 10), Name(bitmap, 20, 90), inWorld.Times, behind.Times, before.Times);
        }
    }

    [Fact]
    public void A_display_that_moves_needs_every_frame_and_one_that_jumps_once_does_not()
    {
        var picture = OnCanvas("Moved", new Picture { Tint = green });
        Draw();
        Draw();
        Step(seconds: 1);
        foreach (var (steps, isCalm) in new[] { (1, true), (3, false) })
        {
            for (var step = 0; step < steps; step++)
            {
                picture.Element!.Position += new Vector2(3, 0);
                Draw();
            }
            Assert.Equal(isCalm, Host.Pace.IsCalm);
            Draw();
        }

        void Draw() => ColorAt(0, 0);
    }

    [Fact]
    public void Queues_come_before_distance_and_the_nearer_translucent_surface_lies_above()
    {
        Look(new Camera { ClearColor = Rgba.Black });
        var near = Flat(red);
        near.Pose.Position = new Vector3(0, 0, -1);
        var far = Flat(blue);
        Assert.Equal("red", ColorAt(100, 50));
        far.Get<Sprite>()!.Queue = 3100;
        // The nearer one has left its depth to nobody, since it is translucent.
        Assert.Equal("blue", ColorAt(100, 50));
    }

    [Fact]
    public void What_cannot_be_drawn_has_a_stand_in_and_is_said_once()
    {
        Look(new Camera { ClearColor = Rgba.Black });
        var broken = new Material { Shader = new ShaderSource("Broken", "#version 330\nvoid main() { nonsense }", "#version 330\nvoid main() {}"), Color = green, IsUnlit = true };
        new SceneObject("Box") { Pose = { Scale = new Vector3(3) } }.Add(new Model3D { Mesh = Solids.Box(Rgba.White), Material = broken });
        new SceneObject("Failing").Add(new Failing());
        OnCanvas("Missing", new Picture { Image = new DrawnImage(20, 20, static _ => throw new FileNotFoundException("wreck.png")) }, width: 0.2f);
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal("green", ColorAt(100, 50));
            Assert.NotEqual("black", ColorAt(5, 50));
        }
        // Expected only now: without a display the test ends at its first picture, and nothing has been said.
        ExpectError("does not compile");
        ExpectError("a pattern stands in");
        ExpectError("could not be drawn");
        Assert.Equal(3, Said.Count);
    }

    [Fact]
    public void Masks_cut_each_other_and_groups_fade_what_they_hold()
    {
        var outer = OnCanvas("Outer", new Mask(), width: 0.5f);
        var inner = new SceneObject("Inner", outer);
        inner.Add(new Element()).Place(new Vector2(0.5f, 0), new Vector2(2, 1), new Vector2(0.5f), default, default);
        inner.Add(new Mask());
        inner.Add(new Picture { Tint = green });
        OnCanvas("Group", new ElementGroup { Opacity = 0 }).Add(new Picture { Tint = red });
        Assert.Equal("black", ColorAt(20, 50));
        Assert.Equal("green", ColorAt(80, 50));
        Assert.Equal("black", ColorAt(120, 50));
    }

    [Fact]
    public void Pictures_keep_their_edges_when_they_share_a_texture()
    {
        // Neighbours in the texture: whoever read beyond its edge would bring the other's colour.
        foreach (var (color, at) in new[] { (SKColors.Red, 0f), (SKColors.Lime, 0.25f), (SKColors.Blue, 0.5f), (SKColors.White, 0.75f) })
        {
            var shown = new SceneObject("Stretched", OnCanvas("Holder", new ElementGroup()));
            shown.Add(new Element()).Place(new Vector2(at, 0), new Vector2(at + 0.25f, 1), new Vector2(0.5f), default, default);
            var tile = new Bitmap(3, 3);
            for (var i = 0; i < tile.Pixels.Length; i += 4)
                (tile.Pixels[i], tile.Pixels[i + 1], tile.Pixels[i + 2], tile.Pixels[i + 3]) = (color.Red, color.Green, color.Blue, 255);
            shown.Add(new Picture { Image = new PixelImage(tile) });
        }
        Assert.Equal(
            ["red", "red", "green", "green", "blue", "blue", "white", "white"],
            new[] { 0, 49, 50, 99, 100, 149, 150, 199 }.Select(x => ColorAt(x, 50)));
    }

    [Fact]
    public void A_drawn_picture_is_sharp_at_each_size_at_which_it_shows()
    {
        var halves = new DrawnImage(60, 60, static canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 30, 60, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawRect(30, 0, 30, 60, paint);
        });
        OnCanvas("Small", new Picture { Image = halves }, width: 0.1f);
        OnCanvas("Large", new Picture { Image = halves }).Element!.AnchorMin = new Vector2(0.2f, 0);
        Assert.Equal(["red", "blue", "red", "blue"], new[] { 9, 10, 119, 120 }.Select(x => ColorAt(x, 50)));
    }

    static void Look(Camera camera)
    {
        (camera.IsOrthographic, camera.OrthographicSize) = (true, 5);
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -10) } }.Add(camera);
    }

    static SceneObject Flat(Rgba color, int layer = 0)
    {
        var made = new SceneObject("Flat") { Layer = layer };
        made.Add(new Sprite { Tint = color, Size = new Vector2(4) });
        return made;
    }

    static SceneObject OnCanvas(string name, Component shown, float width = 1)
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        var holder = new SceneObject(name, canvas);
        holder.Add(new Element()).Place(Vector2.Zero, new Vector2(width, 1), new Vector2(0.5f), default, default);
        holder.Add(shown);
        return holder;
    }

    /// <summary>The colour at a place counted from the lower left corner, as a name.</summary>
    string ColorAt(int x, int y)
    {
        Step();
        var picture = TakePicture();
        return Name(picture, x, picture.Height - 1 - y);
    }

    static string Name(Bitmap picture, int x, int y)
    {
        var at = ((y * picture.Width) + x) * 4;
        var pixels = picture.Pixels;
        return (pixels[at] > 200, pixels[at + 1] > 200, pixels[at + 2] > 200) switch
        {
            (true, true, true) => "white",
            (true, false, false) => "red",
            (false, true, false) => "green",
            (false, false, true) => "blue",
            (false, false, false) => "black",
            _ => $"{pixels[at]} {pixels[at + 1]} {pixels[at + 2]}",
        };
    }

    sealed class Counting : Visual
    {
        public int Times { get; set; }

        protected override void Paint(Painter painter, Area area) => Times++;
    }

    sealed class CountingInWorld : WorldVisual
    {
        public int Times { get; set; }

        protected override void Paint(WorldPainter painter) => Times++;
    }

    sealed class Failing : WorldVisual
    {
        protected override void Paint(WorldPainter painter) => throw new InvalidOperationException("wrecked");
    }
}
