namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class RotationTests : GameTest
{
    [Fact]
    public void The_first_start_takes_the_window_as_it_is_and_later_ones_turn_it()
    {
        Host.Screen.Resize(600, 900);
        BaseRotationHandler.HandleFirstOrientation();
        Assert.Equal(
            (false, true, true),
            (BaseRotationHandler.IsLandscape, Options.GameOptions.PrefersPortraitOrientation, BaseRotationHandler.OrientationChecked));

        RestartProcess(saves: true);
        Host.Screen.Resize(1280, 720);
        BaseRotationHandler.HandleFirstOrientation();
        Assert.False(BaseRotationHandler.IsLandscape);

        // Drawn wide by hand, it stays so when the game starts anew within it.
        Host.Screen.Resize(1280, 720);
        BaseRotationHandler.HandleFirstOrientation();
        Assert.True(BaseRotationHandler.IsLandscape);

        Host.Screen.Resize(600, 900);
        Options.GameOptions.PrefersPortraitOrientation = false;
        Assert.True(BaseRotationHandler.IsLandscape);
    }
}
