namespace Quarvel.Corvane.Interface;

/// <summary>Draws the player's own plate aside into a picture that he can show to others. Around the plate it is clear.</summary>
public static class PlayerPlateRenderer
{
    const int DefaultWidth = 1024;
    const int DefaultHeight = 256;

    /// <summary>The room around the plate, for wings that are wider than it.</summary>
    const float Margin = 18;
    const double SecondsBetweenLooks = 0.1;
    const int FramesToDraw = 10;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    /// <summary>
    /// The steps for a routine. The picture comes once the portrait is there, or without it when that takes too long; none where nothing can
    /// be drawn.
    /// </summary>
    public static IEnumerator<Wait> RenderLocalPlayerPlate(Action<Image?> onComplete, int width = DefaultWidth, int height = DefaultHeight)
    {
        var picture = new CameraImage(width, height) { IsLive = false };
        var canvas = new SceneObject("Plate to share");
        canvas.KeepAcrossScenes(); // the window may turn meanwhile, which makes the menu anew
        Bitmap? drawn;
        try
        {
            canvas.Add(new Canvas { Target = picture, Units = PlayerPlate.Height + (2 * Margin) });
            var plate = PlayerPlate.Make(canvas, isLarge: true);
            plate.Owner.Element!.Fill(Margin, Margin, Margin, Margin);
            plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
            var clock = Host.Current.Clock;
            var begun = clock.Time;
            while (!plate.HasPortrait && clock.Time - begun < patience)
                yield return Wait.Seconds(SecondsBetweenLooks);
            if (!plate.HasPortrait)
                Host.Current.Log.Warning($"The portrait did not come within {patience.TotalSeconds} s. The plate is drawn without it.");
            yield return Wait.Frame;
            picture.Refresh();
            // A minimised window draws nothing.
            for (var frame = 0; picture.IsStale && frame < FramesToDraw; frame++)
                yield return Wait.Frame;
            drawn = picture.IsStale ? null : picture.Read();
        }
        finally
        {
            canvas.Destroy();
        }
        onComplete(drawn is null ? null : new PixelImage(drawn));
    }
}
