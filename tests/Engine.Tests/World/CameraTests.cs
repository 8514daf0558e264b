/*
 * Checks the way between screen and world on a screen of 800 by 400 pixels, whose centre is (400,
 * 200). The first test goes there and back, the second pins down directions, and the last asks
 * TouchInput what lies under a place with boxes at several depths and layers.
 */
using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class CameraTests() : SceneTest(800, 400)
{
    [Theory]
    [InlineData(false, 0, 0)]
    [InlineData(true, 0, 0)]
    [InlineData(false, 90, 0)]
    [InlineData(true, 30, 200)]
    public void A_place_of_the_screen_leads_to_the_world_and_back(bool isOrthographic, float pitch, float yaw)
    {
        // The viewport is x 400 to 800 and y 0 to 200, so (500, 50) lies a quarter along both
        // ways.
        var camera = new SceneObject("Camera").Add(new Camera { IsOrthographic = isOrthographic, Viewport = new Area(0.5f, 0, 0.5f, 0.5f) });
        (camera.Pose.Position, camera.Pose.Angles) = (new Vector3(3, 8, -2), new Vector3(pitch, yaw, 0));
        var place = camera.ScreenToWorld(new Vector3(500, 50, 7));
        var back = camera.WorldToScreen(place);
        Assert.Equal(0, Vector3.Distance(new Vector3(500, 50, 7), back), 0.01f);
        var (from, direction) = camera.RayThrough(new Vector2(500, 50));
        // The cross product of parallel vectors is zero, so place lies on the line of the ray.
        Assert.Equal(0, Vector3.Cross(place - from, direction).Length(), 0.01f);
        Assert.Equal(new Vector2(0.25f, 0.25f), camera.ScreenToViewport(new Vector2(500, 50)));
    }

    [Fact]
    public void A_camera_that_looks_down_sees_east_at_the_right_and_north_above()
    {
        var camera = new SceneObject("Camera").Add(new Camera { IsOrthographic = true, OrthographicSize = 10 });
        (camera.Pose.Position, camera.Pose.Angles) = (new Vector3(0, 20, 0), new Vector3(90, 0, 0));
        // A unit takes 200 / 10 = 20 pixels: 400 + 5 * 20 = 500 and 200 + 3 * 20 = 260, at depth
        // 20.
        Assert.Equal(0, Vector3.Distance(new Vector3(500, 260, 20), camera.WorldToScreen(new Vector3(5, 0, 3))), 0.01f);
    }

    [Fact]
    public void A_touch_picks_the_nearest_box_through_the_uppermost_camera_that_sees_one()
    {
        var camera = new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -10) } }.Add(new Camera { IsOrthographic = true });
        var near = Box("Near", new Vector3(0, 0, 1));
        var far = Box("Far", new Vector3(0, 0, 4));
        var hidden = Box("Hidden", new Vector3(0, 0, -3));
        hidden.Layer = 5;
        // Layers is a bit mask: 1 leaves out layer 5, so Hidden is passed over though it is
        // nearest.
        camera.Layers = 1;
        Assert.Equal(near, TouchInput.PickAt(new Vector2(400, 200)));
        near.Active = false;
        Assert.Equal(far, TouchInput.PickAt(new Vector2(400, 200)));
        Assert.Null(TouchInput.PickAt(new Vector2(20, 20)));
        new SceneObject("Upper") { Pose = { Position = new Vector3(0, 0, -10) } }.Add(new Camera { Depth = 1, Layers = 1 << 5, IsOrthographic = true });
        // The upper camera sees only layer 5 and goes first; the lower one would give Far.
        Assert.Equal(hidden, TouchInput.PickAt(new Vector2(400, 200)));
    }

    static SceneObject Box(string name, Vector3 at)
    {
        var made = new SceneObject(name) { Pose = { Position = at } };
        made.Add(new PickBox());
        return made;
    }
}
