namespace Quarvel.Corvane.Social;

/// <summary>Lets the player tell others of the game, with its address.</summary>
public static class ShareManager
{
    extension(SocialManager)
    {
        public static void ShowShareDialog() => Share();
    }

    public static void Share() => Invitations.Sheet?.Share(
        Texts.Of("Windows/shareSubject"), $"{Texts.Of("Windows/shareBody")}\n{Constants.BaseURL}".TrimEnd(), null, static _ => { });
}
