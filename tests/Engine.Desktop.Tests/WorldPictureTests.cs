using System.Numerics;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class WorldPictureTests() : SceneTest(640, 480)
{
    static readonly Rgba steel = Rgba.Parse("#9DB4C8");

    [Fact]
    public void Light_fog_particles_and_a_bent_net_make_a_world()
    {
        Host.World.Fog = Rgba.Parse("#1C5A82");
        (Host.World.FogStart, Host.World.FogEnd) = (9, 24);
        var camera = new SceneObject("Camera").Add(new Camera { ClearColor = Rgba.Parse("#1C5A82") });
        camera.Pose.Position = new Vector3(0, 5, -8);
        camera.Pose.LookAt(new Vector3(0, 0, 1));
        camera.Owner.Add(new Vignette { Amount = 0.8f });

        var ground = Place("Ground", new Vector3(0, -0.5f, 4), new Vector3(40, 1, 40));
        ground.Add(new Model3D { Mesh = Solids.Box(Rgba.Parse("#2E5A7E")), Queue = 1000 });
        for (var i = 0; i < 5; i++)
        {
            var box = Place("Box", new Vector3((i * 2) - 4, 0.5f, i * 2), Vector3.One);
            box.Pose.Angles = new Vector3(0, i * 20, 0);
            box.Add(new Model3D { Mesh = Solids.Box(steel) });
        }
        var lamp = Place("Lamp", new Vector3(3, 3, -2), Vector3.One);
        lamp.Pose.LookAt(new Vector3(1, 0, 1));
        lamp.Add(new Light { Kind = LightKind.Spot, Color = new Rgba(2, 1.2f, 0.4f), Angle = 70, Range = 12 });

        var net = Place("Net", new Vector3(-2.5f, 0.02f, -2), Vector3.One);
        net.Pose.Angles = new Vector3(90, 0, 0);
        net.Add(new LineGrid(8, detail: 4) { CellSize = 0.5f, Color = Rgba.Parse("#7FD4E8") }).Push(new Vector2(0.3f, 0.2f), 8, 1.5f);
        Place("Smoke", new Vector3(-2, 1, 2), Vector3.One).Add(new Particles
        {
            Burst = 30, Direction = Vector3.UnitY, Spread = 20, Speed = (1, 2), Color = static age => new Rgba(0.9f, 0.9f, 0.9f, 0.5f * (1 - age)),
        });
        Place("Fire", new Vector3(2, 1.2f, 3), Vector3.One).Add(new Particles
        {
            Burst = 40, Spread = 60, Blend = Blend.Additive, Color = static age => new Rgba(1, 0.5f, 0.1f, 1 - age),
        });
        Step(8);
        MatchesPicture("world");
    }

    static SceneObject Place(string name, Vector3 position, Vector3 scale) =>
        new(name) { Pose = { Position = position, Scale = scale } };
}
