/*
 * Checks things that change with time: lent effects, particles, a net of lines and animations. A
 * test sets them up, moves time on with Step and looks at their state or at what a Counter saw, a
 * painter that keeps the corners of the quads a visual draws. Many times lie just before or after
 * a limit, since time moves in frames of 0.02 seconds.
 */
using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class EffectTests : SceneTest
{
    [Fact]
    public void A_lent_effect_goes_back_after_ten_seconds_and_is_lent_again()
    {
        var pool = new SceneObject("Pool").Add(new EffectPool());
        var ship = new SceneObject("Ship");
        var made = 0;
        // Counts the objects really made, which tells a new one from one lent again.
        var splash = new ObjectTemplate("Splash", _ => made++);
        var first = pool.Lend(splash, ship);
        Step(seconds: 5);
        var second = pool.Lend(splash, ship);
        Step(seconds: 4.98);
        Assert.True(first.Active);
        // 5 + 4.98 = 9.98 seconds leave first out; 0.04 more make 10.02 and bring it back, while
        // second has had only 5.02.
        Step(seconds: 0.04);
        Assert.False(first.Active);
        Assert.Equal(pool.Owner, first.Parent);
        Assert.True(second.Active);
        Assert.Same(first, pool.Lend(splash, ship));
        Assert.Equal(2, made);

        // A ship that goes down takes its effects with it; the pool makes new ones.
        ship.Destroy();
        // Time runs past the moment when the effects lost with the ship were due back.
        Step(seconds: 11);
        Assert.True(pool.Lend(splash, new SceneObject("Other")).ActiveInTree);
        Assert.Equal(3, made);
    }

    [Fact]
    public void Particles_come_at_once_or_at_a_rate_live_their_time_and_fly()
    {
        var burst = new SceneObject("Burst").Add(new Particles { Burst = 20, Life = (1, 1), Speed = (2, 2), Spread = 0, Size = (1, 1) });
        // 10 a second living 0.5 seconds would be about 5 at once, so Most holds them at 3. The
        // last is gone by 2 + 0.5 = 2.5 seconds; the steps below add up to 2.62.
        var stream = new SceneObject("Stream").Add(new Particles { Rate = 10, Seconds = 2, Life = (0.5f, 0.5f), Most = 3 });
        Step(seconds: 0.5);
        var seen = new Counter();
        seen.See(burst);
        Assert.Equal(20, seen.Pictures);
        // 0.5 seconds at speed 2 without spread make one unit.
        Assert.Equal(1, seen.Center.Y, 0.05f);
        Step(seconds: 0.52);
        Assert.False(burst.IsAlive);
        seen.See(stream);
        Assert.Equal(3, seen.Pictures);
        Step(seconds: 1.6);
        Assert.False(stream.IsAlive);
    }

    [Fact]
    public void Smoke_stays_over_its_ground_when_that_makes_room()
    {
        var board = new SceneObject("Board");
        board.Add(new Ground());
        var smoke = new SceneObject("Smoke", board) { Pose = { Position = new Vector3(8, 0, 0) } }
            .Add(new Particles { Burst = 5, Life = (9, 9), Speed = (0, 0), Size = (1, 1) });
        Step();
        (board.Pose.Position, board.Pose.Scale) = (new Vector3(100, 0, 0), new Vector3(0.5f));
        var seen = new Counter();
        seen.See(smoke);
        // Smoke already in the air moves and shrinks with the board: 100 + 8 * 0.5 = 104.
        Assert.Equal(104, seen.Center.X, 0.05f);
    }

    [Fact]
    public void A_push_bends_the_net_around_it_and_it_springs_back()
    {
        var net = new SceneObject("Net").Add(new LineGrid(10));
        var seen = new Counter();
        seen.See(net);
        var calm = seen.Corners.ToArray();
        net.Push(new Vector2(0.1f, 0), strength: 2, radius: 2);
        seen.See(net);
        // A copy, as See empties the list. This picture, after the push but before a Step, is what
        // the bent net is measured against.
        var straight = seen.Corners.ToArray();
        Step(3);
        seen.See(net);
        for (var i = 0; i < straight.Length; i++)
        {
            var moved = Vector3.Distance(straight[i], seen.Corners[i]);
            // The push reaches 0.1 + 2 = 2.1 from the middle, so corners beyond 2.3 must stay.
            if (straight[i].Length() > 2.3f)
                Assert.Equal(0, moved, 0.001f);
        }
        Assert.Contains(straight.Zip(seen.Corners), pair => Vector3.Distance(pair.First, pair.Second) > 0.03f);
        Step(seconds: 4);
        seen.See(net);
        Assert.Equal(calm, seen.Corners);
    }

    [Fact]
    public void An_animation_is_fired_by_name_loops_or_leads_to_the_next()
    {
        var poses = new List<float>();
        var animator = new SceneObject("Turret").Add(new Animator())
            .With("Fire", new Animation(0.1f, (_, at) => poses.Add(at)) { Next = "Idle" })
            .With("Idle", new Animation(0.06f, (_, at) => poses.Add(-at)) { Loops = true });
        Assert.True(animator.Fire("Fire"));
        Step(9);
        // Idle notes its times as negative, which tells the two apart. Fire poses at 0 at once,
        // and the step that reaches 0.1 also starts Idle at 0, so 9 steps give 11 poses. Adding 0f
        // turns -0 into 0.
        Assert.Equal([0, 0.02f, 0.04f, 0.06f, 0.08f, 0.1f, 0, -0.02f, -0.04f, 0, -0.02f], poses.Select(at => MathF.Round(at, 3) + 0f));
        Assert.Equal("Idle", animator.Playing);
        ExpectError("Turret has no animation \"Dance\".");
        Assert.False(animator.Fire("Dance"));
        Assert.False(animator.Fire("Dance"));
        Assert.Single(Said, "Turret has no animation \"Dance\".");
        Assert.Equal("Idle", animator.Playing);
    }

    /// <summary>Sees what a visual draws.</summary>
    sealed class Counter : WorldPainter
    {
        const int Alone = 9;

        public List<Vector3> Corners { get; } = [];
        public int Pictures => Corners.Count / 4;
        /// <summary>
        /// Aggregate throws on an empty list, so See must have caught something first.
        /// </summary>
        public Vector3 Center => Corners.Aggregate((a, b) => a + b) / Corners.Count;

        public void See(WorldVisual visual)
        {
            Corners.Clear();
            // A second See reuses the camera. With the owner moved to layer 9 and the camera
            // seeing only that layer, objects on other layers stay out of the picture.
            var camera = visual.Owner.GetOrAdd<Camera>();
            (visual.Owner.Layer, camera.Layers) = (Alone, 1 << Alone);
            Brinewake.Engine.Host.Current.World.Paint(camera, this);
            visual.Owner.Layer = 0;
        }

        public override void Quads(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend)
        {
            foreach (var corner in corners)
                Corners.Add(corner.Position);
        }

        public override void Mesh(Mesh mesh, Matrix4x4 world, Material material) { }
        public override void End() { }
    }
}
