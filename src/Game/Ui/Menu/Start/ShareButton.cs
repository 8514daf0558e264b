namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player tell his friends of the game, as soon as it has an address.</summary>
public static class ShareButton
{
    public static void Make(SceneObject row, string? trackingLocation = null)
    {
        if (Constants.BaseURL.Length > 0)
            Kit.SquareButton(row, Icon.Share, () => Share(trackingLocation), "Share").Explained("TELL YOUR FRIENDS");
    }

    public static void Share(string? trackingLocation)
    {
        ShareManager.Share();
        if (trackingLocation is not null)
            Tracker.Instance.OnShareButtonClicked(trackingLocation);
    }
}
