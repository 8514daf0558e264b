namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class PlayerPlateRendererTests : GameTest
{
    [Fact]
    public void The_own_plate_becomes_a_picture_without_a_ground()
    {
        Profile.SetDisplayName("Captain Ida");
        Profile.SetCountryFlag("PT");
        var plate = Render(draws: true)!;
        Assert.Equal((1024, 256), (plate.Bitmap.Width, plate.Bitmap.Height));
        Assert.Equal(0, plate.Bitmap.Pixels[3]);
        Assert.Null(Host.Scenes.Find<PlayerPlate>());
        MatchesPicture("plate", plate.Bitmap);
    }

    [Fact]
    public void Without_a_window_there_is_none() => Assert.Null(Render(draws: false));

    PixelImage? Render(bool draws)
    {
        var isDone = false;
        Image? drawn = null;
        Interface.Get<Element>()!.Run(PlayerPlateRenderer.RenderLocalPlayerPlate(image => (drawn, isDone) = (image, true)));
        for (var frame = 0; frame < 30 && !isDone; frame++)
        {
            Step();
            if (draws)
                TakePicture();
        }
        Assert.True(isDone);
        return (PixelImage?)drawn;
    }
}
