/*
 * Passes requests to attach or detach an identity on to BaasManager, and turns the ErrorDetails of
 * a refusal into readable text through Tell. Attaching the platform's player may need a login
 * first, and Apple needs a token first; detaching goes straight to the server's manager. The
 * Facebook calls answer at once with an error and ask nobody.
 */
namespace Quarvel.Corvane;

/// <summary>What the account page offers. An error comes as the text that the player reads.</summary>
public sealed partial class SocialManager
{
    /// <summary>Whether the open account can be entered with the platform's player who is signed in now.</summary>
    public bool IsSocialGamingNetworkAttached => SgnManager.IsAuthenticated
        && BaasManager.Account.Identities.GetValueOrDefault(SgnManager.Identity) == SgnManager.SgnId;

    public bool IsFacebookAccountAttached => false;
    public static bool IsVKontakteValid => Localization.Current.LanguageCode is "ru" or "uk";

    public void LinkSocialGamingNetwork(Action onSuccess, Action<string?> onError)
    {
        // IsConnected reads HasService, which the desktop manager sets when it is made, so there
        // the link follows without a login.
        if (SGNManager.IsConnected)
            Link();
        else
            SgnManager.Login(isIn =>
            {
                if (isIn)
                    Link();
                else
                    onError(Texts.Of("Social/couldnt login to {sgn}", ("sgn", SgnManager.LocalizedName ?? "")));
            });

        void Link() => BaasManager.LinkSocialGamingNetwork(onSuccess, Tell(onError));
    }

    public void UnlinkSocialGamingNetwork(Action onSuccess, Action<string?> onError) =>
        BaasManager.UnlinkSocialGamingNetwork(onSuccess, Tell(onError));

    public void LinkApple(Action onSuccess, Action<string?> onError) => AppleLoginManager.Instance.Login(token =>
    {
        // Only the presence of the token decides here; it is not handed on. Without one the error
        // carries no text, so onError must accept null.
        if (token is null)
            onError(null);
        else
            BaasManager.LinkApple(onSuccess, Tell(onError));
    });

    public void UnlinkApple(Action onSuccess, Action<string?> onError) => BaasManager.UnlinkApple(onSuccess, Tell(onError));
    public void UnlinkEmailAccount(Action onSuccess, Action<string?> onError) => BaasManager.UnlinkEmailAccount(onSuccess, Tell(onError));

    public void LinkFacebook(Action onSuccess, Action<string?> onError) => onError(NoFacebook);
    public void LoginFacebook(Action onSuccess, Action<string?> onError) => onError(NoFacebook);
    public void UnlinkFacebook(Action onSuccess, Action<string?> onError) => onError(NoFacebook);

    public static void ShowFacebookPage() => WebPage.Open(Constants.FacebookURL);
    public static void ShowVKontaktePage() => WebPage.Open(Constants.VKontakteURL);

    public static void ShowMoreGamesPage()
    {
        // With any other AndroidVersion the call does nothing.
        if (QVProjectSettings.AndroidVersion == AndroidVersion.GooglePlay)
            WebPage.Open(Constants.MoreGamesURL);
    }

    static string NoFacebook => "FacebookManager missing!";

    /// <summary>
    /// Wraps the caller's callback, so that BaasManager can report ErrorDetails while the page
    /// receives a string.
    /// </summary>
    static Action<ErrorDetails> Tell(Action<string?> onError) => error => onError(ErrorWindow.GetRawErrorMessage(error));
}
