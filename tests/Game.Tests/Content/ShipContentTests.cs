using System.Numerics;

namespace Quarvel.Corvane.Tests.Content;

public sealed class ShipContentTests : GameTest
{
    public ShipContentTests() : base(1520, 1470) { }

    [Fact]
    public void Every_ship_can_move_as_it_is_told()
    {
        var board = Grid.Create(null, 1);
        foreach (var type in Enum.GetValues<UnitType>())
        {
            foreach (var fleet in Enum.GetValues<FleetType>())
            {
                var record = UnitRecord.Default(type, 5, 5);
                record["ft"] = (long)fleet;
                var ship = BattleUnit.CreateUnitFromSetupData(record, board)!;
                Step();
                var isFortress = type == UnitType.SeaFortress;
                Assert.All(ship.AnimationTriggers, trigger => Assert.True(ship.Model!.DefaultAnimator!.Has(trigger), $"{fleet} {type}: {trigger}"));
                Assert.All(
                    isFortress ? ship.AnimationSinkTriggers : ship.AnimationOceanSinkTriggers,
                    trigger => Assert.True((isFortress ? ship.Model!.DefaultAnimator : ship.Model!.Animator)!.Has(trigger), $"{fleet} {type}: {trigger}"));
                ship.Owner.Destroy();
            }
        }
    }

    [Fact]
    public void Moving_parts_come_back_to_their_places()
    {
        foreach (var name in new[] { "SpanishCarrier", "RussianCruiser", "JapaneseSubmarine", "NeutralSeaFortress" })
        {
            var ship = Make(name);
            var idle = ship.FindInTree("Idle")!;
            var parts = ship.GetAllInTree<Model3D>().ConvertAll(part => (part.Pose, part.Pose.Position, part.Pose.Angles));
            foreach (var trigger in new[] { "TurretsLeft", "TurretsUpDown", "AircraftFly2", "HeliStart", "RocketStart", "LandingPlatform", "Trigger_Crane" }.Where(idle.Get<Animator>()!.Has))
            {
                idle.Get<Animator>()!.Fire(trigger);
                Step(seconds: 1.5);
                Assert.Contains(parts, part => part.Pose.Position != part.Position || part.Pose.Angles != part.Angles);
                StepUntil(() => idle.Get<Animator>()!.Playing is null, 15, $"{name} is done with {trigger}");
                Assert.All(parts, part => Assert.True(
                    Vector3.Distance(part.Pose.Position, part.Position) < 0.01f &&
                        MathF.Abs(MathF.IEEERemainder(part.Pose.Angles.Z - part.Angles.Z, 360)) < 0.5f, $"{name} after {trigger}"));
            }
        }
    }

    [Fact]
    public void All_designs()
    {
        new SceneObject("Gallery").Add(new ShipGallery());
        Step(2);
        MatchesPicture("designs");
    }

    [Fact]
    public void All_paints()
    {
        Host.Screen.Resize(1760, 908);
        new SceneObject("Gallery").Add(new PaintGallery());
        Step(2);
        MatchesPicture("paints");
    }

    [Fact]
    public void Ships_burn_break_and_go_down()
    {
        Host.Screen.Resize(640, 640);
        new SceneObject("Sea").Add(new Sea());
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -20) } }.Add(
            new Camera { IsOrthographic = true, OrthographicSize = 3.2f, Far = 40 });
        var ships = new[] { "GermanBattleship", "USBattleship", "FrenchBattleship", "JapaneseBattleship", "RussianBattleship" }.Select(Make).ToArray();
        for (var i = 0; i < ships.Length; i++)
        {
            ships[i].Pose.Position = new Vector3((i * 1.2f) - 2.4f, 0, 0);
            ships[i].FindInTree("Sink")!.Get<Animator>()!.Fire($"Sink{i + 1}");
        }
        Step(seconds: 4.4);
        MatchesPicture("sinking");
        Step(seconds: 5);
        Assert.All(ships, ship => Assert.True(ship.FindInTree("Body")!.Pose.WorldPosition.Z > 1));
        MatchesPicture("sunk");
    }

    /// <summary>At the end it only goes deeper, which its outline does not tell a camera from above.</summary>
    [Fact]
    public void The_water_closes_over_the_picture_of_a_ship_as_over_the_ship()
    {
        Host.Screen.Resize(300, 300);
        new SceneObject("Sea") { Pose = { Position = new Vector3(0, 0, Sea.Level) } }.Add(new Sea());
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -20) } }.Add(
            new Camera { IsOrthographic = true, OrthographicSize = 2.4f, Far = 40 });
        Host.World.SparesTriangles = true;
        var sink = Make("NeutralSubmarine").FindInTree("Sink")!;
        sink.Get<Animator>()!.Fire("Sink3");
        Step(seconds: 7);
        for (var picture = 0; picture < 75; picture++)
        {
            Step(2);
            TakePicture();
        }
        Host.Clock.Scale = 0;
        var sunk = TakePicture();
        // A ship that nobody has seen before has no picture.
        sink.Parent!.Get<Likeness>()!.On = false;
        Assert.True(sunk.Pixels.SequenceEqual(TakePicture().Pixels));
    }

    [Fact]
    public void A_lifted_ship_lies_over_others_as_a_picture_too()
    {
        Host.Screen.Resize(600, 600);
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -20) } }.Add(
            new Camera { IsOrthographic = true, OrthographicSize = 2.6f, Far = 40 });
        Make("NeutralBattleship").Pose.Position = new Vector3(0, 0, -1.5f);
        Make("USDestroyer").Pose.Angles = new Vector3(0, 0, 90);
        Step();
        var models = TakePicture();
        Host.World.SparesTriangles = true;
        for (var i = 0; i < 4; i++)
        {
            Step(5);
            TakePicture();
        }
        AssertAlike(models, TakePicture());
    }

    [Fact]
    public void Nobody_can_tell_a_ship_at_rest_from_its_picture()
    {
        Host.Screen.Resize(900, 560);
        new SceneObject("Sea") { Pose = { Position = new Vector3(0, 0, Sea.Level) } }.Add(new Sea());
        new SceneObject("Camera") { Pose = { Position = new Vector3(0.013f, 0, -20) } }.Add(
            new Camera { IsOrthographic = true, OrthographicSize = 4.6f, Far = 40 });
        var ships = Enum.GetValues<UnitType>().Select((unit, i) =>
        {
            var ship = Make(new ShipDesign(unit, (FleetType)(i + 1)).Name);
            ship.Pose.Position = new Vector3((i % 4 * 3.4f) - 5.3f, 2.1f - (i / 4 * 4.4f), 0);
            ship.Pose.Angles = new Vector3(0, (i * 2) - 6, i * 90);
            return ship;
        }).ToArray();
        Host.Clock.Scale = 0; // the sea stands still
        Step();
        var models = TakePicture();
        Host.World.SparesTriangles = true;
        for (var i = 0; i < ships.Length + 2; i++)
        {
            Step(5);
            TakePicture();
        }
        var pictures = TakePicture();
        AssertAlike(models, pictures);

        // New paint would show at once on the models themselves.
        ships[0].GetInTree<Model3D>()!.Material.Color = Rgba.Black;
        Assert.True(pictures.Pixels.SequenceEqual(TakePicture().Pixels));
        ships[0].Pose.Angles += new Vector3(0, 0, 180);
        Step();
        Assert.False(pictures.Pixels.SequenceEqual(TakePicture().Pixels));

        // Who sails on takes his picture along.
        foreach (var ship in ships)
            ship.Pose.Position += new Vector3(30, -12, 0) * Camera.Main!.PixelAt(default);
        Step();
        var sailed = TakePicture();
        var paint = ships[1].GetInTree<Model3D>()!.Material;
        paint.Color = Rgba.Black;
        Assert.True(sailed.Pixels.SequenceEqual(TakePicture().Pixels));
        paint.Color = Rgba.White;
        Host.World.SparesTriangles = false;
        foreach (var ship in ships)
            ship.Get<Likeness>()!.On = false;
        AssertAlike(TakePicture(), sailed);
    }

    /// <summary>On its own screen a ship has another light than in the match that follows.</summary>
    [Fact]
    public void A_ship_throws_its_shadow_away_from_the_light_in_which_it_lies_now()
    {
        Host.Screen.Resize(200, 300);
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -20) } }.Add(
            new Camera { IsOrthographic = true, OrthographicSize = 2.4f, Far = 40, ClearColor = Rgba.White });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            Host.World.SunDirection = Vector3.Normalize(new Vector3(side, 0, -1));
            var ship = Make("USBattleship");
            Step();
            var picture = TakePicture();
            var dark = Enumerable.Range(0, picture.Width * picture.Height).Where(pixel => picture.Pixels[pixel * 4] < 250)
                .Average(pixel => (pixel % picture.Width) - (picture.Width / 2d));
            Assert.True(dark * side < -1, $"With the light at {side} the dark lies at {dark}.");
            ship.Destroy();
        }
    }

    static void AssertAlike(Bitmap models, Bitmap pictures)
    {
        var steps = Enumerable.Range(0, models.Pixels.Length).Select(i => Math.Abs(models.Pixels[i] - pictures.Pixels[i])).ToArray();
        // A pixel whose middle lies on the very edge of a gun may fall to either side.
        Assert.InRange(steps.Count(static step => step > 3), 0, steps.Length / 5000);
        Assert.InRange(steps.Max(), 0, 60);
    }

    SceneObject Make(string name) => Host.Assets.Load<ObjectTemplate>("gridmodel" + name)!.Make();
}
