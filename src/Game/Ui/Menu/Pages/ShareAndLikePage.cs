namespace Quarvel.Corvane.Interface;

/// <summary>The game's pages elsewhere. Each shows once it has an address.</summary>
public sealed class ShareAndLikePage : MenuPage
{
    static bool HasMoreGames => Constants.MoreGamesURL.Length > 0 && QVProjectSettings.AndroidVersion == AndroidVersion.GooglePlay;

    static bool HasVKontakte => Constants.VKontakteURL.Length > 0 && SocialManager.IsVKontakteValid;

    public static bool IsThere =>
        Constants.BaseURL.Length > 0 || Constants.FacebookURL.Length > 0
        || HasVKontakte || HasMoreGames || StoreDownloadButton.IsThere;

    protected override void Build()
    {
        var list = BuildList("SHARE", isLong: true);
        if (Constants.BaseURL.Length > 0)
            Kit.LargeButton(list, "TELL YOUR FRIENDS", static () => ShareButton.Share("page"), "Copies a few words and the address", Icon.Share);
        if (Constants.FacebookURL.Length > 0)
            Kit.LargeButton(list, "FACEBOOK", SocialManager.ShowFacebookPage, "Our page there", Icon.Globe);
        if (HasVKontakte)
            Kit.LargeButton(list, "VKONTAKTE", SocialManager.ShowVKontaktePage, "Our page there", Icon.Globe);
        StoreDownloadButton.Make(list);
        if (HasMoreGames)
            Kit.LargeButton(list, "MORE GAMES", SocialManager.ShowMoreGamesPage, "What else we have made", Icon.Anchor);
    }
}
