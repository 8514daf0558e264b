using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class AspectTests : GameTest
{
    [Theory]
    [InlineData(1080, 2400, Aspect.Aspect_19dot5_9)]
    [InlineData(2340, 1080, Aspect.Aspect_19dot5_9)]
    [InlineData(1080, 2160, Aspect.Aspect_2_1)]
    [InlineData(1920, 1080, Aspect.Aspect_16_9)]
    [InlineData(1600, 2560, Aspect.Aspect_16_10)]
    [InlineData(2048, 1536, Aspect.Aspect_4_3)]
    [InlineData(900, 900, Aspect.Aspect_4_3)]
    [InlineData(3440, 1440, Aspect.Aspect_21_9)]
    public void A_window_has_one_of_nine_shapes(int width, int height, Aspect aspect)
    {
        Host.Screen.Resize(width, height);
        Assert.Equal(aspect, AspectAdjuster.CurrentAspect);
    }

    [Fact]
    public void An_object_follows_the_shape_of_the_window()
    {
        Host.Screen.Resize(2340, 1080);
        var adjuster = new SceneObject("Board").Add(new AspectAdjusterTransform
        {
            NumberOfVariantToFireAtStart = 2,
            ListVariant2 = [At(Aspect.Aspect_21_9, 1), At(Aspect.Aspect_16_9, 2), At(Aspect.Aspect_3_2, 3)],
        });
        Assert.True(adjuster.ForceFireOnStart());
        Assert.Equal(new Vector3(2, 0, 0), adjuster.Pose.Position);
        Assert.Equal(Vector3.One, adjuster.Pose.Scale);
        foreach (var (width, place) in new[] { (1620, 3), (1300, 1), (2560, 1) })
        {
            Host.Screen.Resize(width, 1080);
            Step();
            Assert.Equal(new Vector3(place, 0, 0), adjuster.Pose.Position);
        }
        adjuster.SetVariant(0);
        adjuster.SetVariant(6);
        ExpectError("There's no Variant 1!");
        adjuster.SetVariant(1);

        static AspectVariantTransform At(Aspect aspect, float x) => new(aspect) { Position = new Vector3(x, 0, 0) };
    }

    [Theory]
    [InlineData(1080, 2160, false, Aspect.Aspect_2_1, 30)]
    [InlineData(1080, 2520, false, Aspect.Aspect_19dot5_9, 40)]
    [InlineData(1600, 1000, true, Aspect.Aspect_16_10, 20)]
    public void A_camera_shows_an_object_whole(int width, int height, bool isLandscape, Aspect aspect, float size)
    {
        Host.Screen.Resize(width, height);
        var sizes = new Dictionary<Aspect, float> { [Aspect.Aspect_19dot5_9] = 40, [Aspect.Aspect_16_9] = 30, [Aspect.Aspect_4_3] = 20 };
        var target = new SceneObject("Ship");
        var flat = new SceneObject("Flat") { Pose = { Position = new Vector3(0, 0, -50) } }.Add(new Camera { IsOrthographic = true }).Owner;
        var deep = new SceneObject("Deep") { Pose = { Position = new Vector3(0, 0, -50) } }.Add(new Camera()).Owner;
        foreach (var camera in new[] { flat, deep })
            camera.Add(new CameraFOVFitter { TargetObject = target, ObjectSizes = sizes, IsLandscape = isLandscape });
        Step();
        Assert.Equal((aspect, size), (flat.Get<CameraFOVFitter>()!.ChoosenAspect, flat.Get<CameraFOVFitter>()!.ChoosenSize));
        Assert.Equal(size / 2, flat.Get<Camera>()!.OrthographicSize);
        var side = deep.Get<Camera>()!.WorldToViewport(new Vector3(isLandscape ? 0 : size / 2, isLandscape ? size / 2 : 0, 0));
        Assert.Equal(1, isLandscape ? side.Y : side.X, 3);
    }
}
