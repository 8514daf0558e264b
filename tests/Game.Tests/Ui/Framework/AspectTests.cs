/*
 * Checks how the shape of the window is named and how objects and cameras follow it. The tests
 * resize the window, then read the aspect or the pose. Adjusters hold a list of variants, each
 * with entries per aspect, and SetVariant chooses among them counting from 1.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class AspectTests : GameTest
{
    /// <summary>
    /// Upright and lying windows count alike. The nearest shape wins: 2400 / 1080 is 2.22, closer
    /// to 19.5:9 (2.17) than to 21:9 (2.33). A square falls to 4:3.
    /// </summary>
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
            Variants = [[], [At(Aspect.Aspect_21_9, 1), At(Aspect.Aspect_16_9, 2), At(Aspect.Aspect_3_2, 3)]],
        });
        // The second list. 2340 by 1080 is 19.5:9, which has no entry, and the one for 16:9 is
        // taken.
        adjuster.SetVariant(2);
        Assert.Equal(new Vector3(2, 0, 0), adjuster.Pose.Position);
        Assert.Equal(Vector3.One, adjuster.Pose.Scale);
        // 1620 / 1080 is 3:2 and has its own entry, 2560 / 1080 comes to 21:9. For 1300, about
        // 1.2, nothing fits and the first entry is used.
        foreach (var (width, place) in new[] { (1620, 3), (1300, 1), (2560, 1) })
        {
            Host.Screen.Resize(width, 1080);
            Step();
            Assert.Equal(new Vector3(place, 0, 0), adjuster.Pose.Position);
        }
        // Numbers outside the list, 0 and 6, are passed over without an error. Variant 1 exists
        // but is empty, and that is reported.
        adjuster.SetVariant(0);
        adjuster.SetVariant(6);
        ExpectError("There's no Variant 1!");
        adjuster.SetVariant(1);

        static AspectVariantTransform At(Aspect aspect, float x) => new(aspect) { Position = new Vector3(x, 0, 0) };
    }

    [Fact]
    public void A_camera_takes_only_what_its_set_names()
    {
        var camera = new SceneObject("Camera").Add(new Camera { FieldOfView = 50 });
        camera.Owner.Add(new AspectAdjusterCamera { Variants = [[new() { Size = 7, Viewport = new(0, 0, 0.5f, 1) }]] }).SetVariant(1);
        // The set names a size and a viewport but no field of view, so the camera keeps its 50.
        Assert.Equal((7, 50, 0.5f), (camera.OrthographicSize, camera.FieldOfView, camera.Viewport.Width));
    }
}
