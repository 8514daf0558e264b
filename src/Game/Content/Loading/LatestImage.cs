namespace Quarvel.Corvane;

/// <summary>Remembers what a picture was last asked to show, so that an image that comes late never covers a newer choice.</summary>
public sealed class LatestImage : Component
{
    int requests;

    /// <summary>Whoever loads hands the image to the answer, at once or later. Until it comes, and without one, nothing shows.</summary>
    public static void Show(Picture picture, Action<Action<Image?>> load)
    {
        var latest = picture.Owner.GetOrAdd<LatestImage>();
        var request = ++latest.requests;
        (picture.Image, picture.On) = (null, false);
        load(image =>
        {
            if (!latest.IsDestroyed && request == latest.requests)
                (picture.Image, picture.On) = (image, image is not null);
        });
    }
}
