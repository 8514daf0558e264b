/*
 * Pins down the geometry of poses, cameras and touches with worked numbers. Axes are left-handed:
 * x right, y up, z forward. The screen has 1280 by 720 pixels, WorldToScreen counts y upwards, and
 * vectors are compared through AssertNear, which forgives rounding.
 */
using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class PoseTests : SceneTest
{
    /// <summary>
    /// Attribute arguments must be constants, so each InlineData row ends with an index into this
    /// array instead of a vector.
    /// </summary>
    static readonly Vector3[] expectedUps = [new(-1, 0, 0), new(0, 0, 1), new(0, 1, 0)];

    [Theory]
    [InlineData(0, 0, 90, 0)] // a ship that points up points left after a turn by 90 degrees
    [InlineData(90, 0, 0, 1)]
    [InlineData(0, 90, 0, 2)]
    public void Turns_are_left_handed(float x, float y, float z, int expected)
    {
        var turned = new SceneObject("Turned") { Pose = { Angles = new Vector3(x, y, z) } };
        AssertNear(expectedUps[expected], turned.Pose.Up);
    }

    [Fact]
    public void A_camera_turned_by_90_degrees_looks_straight_down()
    {
        var camera = new SceneObject("Camera") { Pose = { Angles = new Vector3(90, 0, 0), Position = new Vector3(0, 10, 0) } };
        var eye = camera.Add(new Camera { IsOrthographic = true, OrthographicSize = 5 });
        AssertNear(-Vector3.UnitY, camera.Pose.Forward);
        // Size 5 is half the visible height, so a unit takes 360 / 5 = 72 pixels. The camera's up
        // is now +Z, which gives 360 + 5 * 72 = 720; the 10 is the depth.
        AssertNear(new Vector3(640, 720, 10), eye.WorldToScreen(new Vector3(0, 0, 5)));
        AssertNear(new Vector3(0, 0, 5), eye.ScreenToWorld(new Vector3(640, 720, 10)));
    }

    [Fact]
    public void Children_move_with_their_parents()
    {
        var parent = new SceneObject("Parent") { Pose = { Position = new Vector3(1, 2, 3), Angles = new Vector3(0, 0, 90), Scale = new Vector3(2) } };
        var child = new SceneObject("Child", parent) { Pose = { Position = new Vector3(1, 0, 0) } };
        // Scale, then turn, then shift: (1, 0, 0) becomes (2, 0, 0), (0, 2, 0) and at last (1, 4,
        // 3).
        AssertNear(new Vector3(1, 4, 3), child.Pose.WorldPosition);
        parent.Pose.Position = Vector3.Zero;
        AssertNear(new Vector3(0, 2, 0), child.Pose.WorldPosition);
        child.Pose.WorldPosition = new Vector3(0, 4, 0);
        AssertNear(new Vector3(2, 0, 0), child.Pose.Position);
    }

    [Fact]
    public void A_touch_picks_the_nearest_box_that_no_element_covers()
    {
        var camera = new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -10) } };
        camera.Add(new Camera { IsOrthographic = true, OrthographicSize = 5 });
        var far = new SceneObject("Far") { Pose = { Position = new Vector3(0, 0, 5) } };
        far.Add(new PickBox());
        var near = new SceneObject("Near");
        near.Add(new PickBox());
        SceneObject? picked = null;
        Host.Touches.Started += touch => picked = touch.Picked;
        TapAt(new Vector2(640, 360));
        Assert.Same(near, picked);
        // 260 pixels right of the centre are about 3.6 units, beside both boxes.
        TapAt(new Vector2(900, 360));
        Assert.Null(picked);
        Show(new Picture { TakesTouches = true });
        TapAt(new Vector2(640, 360));
        Assert.Null(picked);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"Expected {expected}, got {actual}");
}
