namespace Quarvel.Corvane.Social;

/// <summary>
/// Lets the player tell others of the game. A desktop has no sheet to share with, but every program takes what was copied.
/// </summary>
public static class ShareManager
{
    public static void Share()
    {
        Host.Current.Platform.Clipboard = $"{Texts.Of("Windows/shareBody")}\n{Constants.BaseURL}".TrimEnd();
        Notices.Show(Texts.Of("Windows/Copied. Paste it wherever your friends will read it."));
    }
}
