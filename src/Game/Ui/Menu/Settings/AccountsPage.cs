namespace Quarvel.Corvane.Interface;

/// <summary>
/// First whether the player's progress is safe, with the one button that makes it so; then everything else that he can do with his account.
/// </summary>
public sealed class AccountsPage : SettingsPage
{
    Picture sign = null!;
    Label textStanding = null!;
    Label textDescription = null!;
    NormalButton buttonNext = null!;
    NormalButton buttonLogin = null!;
    NormalButton buttonResetPassword = null!;
    NormalButton buttonUnregister = null!;
    NormalButton buttonDelete = null!;
    Label textAccountIdAndGameVersion = null!;
    Action next = static () => { };

    public override string TrackingId => "Accounts";

    static string? Email => BAASManager.Existing?.Account.Identities.GetValueOrDefault(IdentityKind.Email);

    protected override void BuildCards()
    {
        var safety = Kit.Card(Left, name: "Safety");
        var standing = Kit.Row(safety, "Standing");
        sign = Kit.Sign(standing, Icon.Check, size: 44);
        textStanding = Kit.Subtitle(standing, text: "").Sized(share: 1);
        textDescription = Kit.Text(safety, text: "");
        buttonNext = Kit.PrimaryButton(safety, text: "", clicked: () => next(), name: "Next");

        var ways = Card(Right, "Settings/Your account");
        ways.Get<Column>()!.Spacing = Look.Gap;
        buttonLogin = Kit.SecondaryButton(ways, "Settings/Use another account", () => EmailAccount.LogIn("", RefreshShown));
        buttonResetPassword = Kit.SecondaryButton(ways, "Settings/Password forgotten", static () => EmailAccount.ShowResetEmailWindow(Email ?? ""));
        buttonUnregister = Kit.SecondaryButton(ways, "Windows/Deregister Email", () => EmailAccount.Deregister(RefreshShown));
        textAccountIdAndGameVersion = Kit.Note(ways, text: "", name: "Identity");
        // Nobody should come upon it on his way to something else.
        buttonDelete = Kit.SecondaryButton(ways, "System/Delete Account", OnButtonDeleteAccount).Sized(height: Look.TouchHeight);
        (buttonDelete.ImageBackground!.Tint, buttonDelete.Title!.Tint) = (Rgba.White.WithAlpha(0.2f), Look.Quiet);
        buttonDelete.Title.Style = Look.Control with { Size = 18 };
        BuildContact();
    }

    /// <summary>Each of the ways to the makers shows once they can be reached by it.</summary>
    void BuildContact()
    {
        var card = Card(Left, "Settings/Contact");
        card.Get<Column>()!.Spacing = Look.Gap;
        card.Active = false;
        Offer(card, Constants.SupportEmail.Length > 0, "Settings/Write to us", OnButtonContact);
        Offer(card, PrivacyPolicyHelper.IsOffered, "Settings/What we know of you", PrivacyPolicyHelper.OpenPrivacyPolicy);
        Offer(
            card, ConsentWrapper.IsShowConsentManagementPlatformSectionInSettings, "Settings/May advertisements know you?",
            static () => ConsentWrapper.ShowConsentForm(static _ => { }));
        var pages = Kit.Row(card, "Pages");
        pages.Active = false;
        Offer(pages, Constants.FacebookURL.Length > 0, "FACEBOOK", SocialManager.ShowFacebookPage);
        Offer(pages, Constants.VKontakteURL.Length > 0 && SocialManager.IsVKontakteValid, "VKONTAKTE", SocialManager.ShowVKontaktePage);
        card.Active |= pages.Active;
    }

    static void Offer(SceneObject list, bool isThere, string term, Action clicked)
    {
        if (!isThere)
            return;
        list.Active = true;
        Kit.SecondaryButton(list, term, clicked);
    }

    protected override void Enabled()
    {
        base.Enabled();
        BAASManager.On_LocalDataUpdated += Init;
        BAASManager.On_LoginFlowCompleted += Init;
    }

    protected override void Disabled()
    {
        BAASManager.On_LocalDataUpdated -= Init;
        BAASManager.On_LoginFlowCompleted -= Init;
        base.Disabled();
    }

    protected override void Init()
    {
        var isRegistered = BAASManager.IsRegisteredWithEmail;
        if (BAASManager.NeedsNewPassword)
            Show(Icon.Lock, Look.Warning, "You are logged out", "Your password has changed", "Windows/Login", static () => EmailAccount.LogInAgain(RefreshShown));
        else if (!BAASManager.IsAvailable)
            Show(Icon.Warning, Look.Warning, "The server is silent", "What you win waits on this computer until it answers.", "System/Reconnect", Reconnect);
        else if (isRegistered)
            Show(Icon.Check, Look.Go, "Your progress is safe", "You are registered with {email}", null, null);
        else if (Email is { } email)
            Show(Icon.Check, Look.Go, "Your progress is safe", "Log in as {email}, and this computer knows it, too.", "Windows/Login", () => EmailAccount.LogIn(email, RefreshShown));
        else
            Show(Icon.Warning, Look.Gold, "Your progress is at risk", "Only this computer knows it", "Settings/Keep it safe", () => EmailAccount.Register(RefreshShown));
        buttonLogin.SetTitle(Texts.Of(isRegistered ? "Settings/Use another account" : "Settings/I have an account"));
        buttonResetPassword.Owner.Active = !isRegistered;
        buttonUnregister.Owner.Active = isRegistered;
        buttonDelete.Owner.Active = BAASManager.HasAccount;
        buttonDelete.SetTitle(Texts.Of(BAASManager.NeedsNewPassword ? "Settings/Start anew here" : "System/Delete Account"));
        textAccountIdAndGameVersion.Text = Texts.Of(
            "Settings/Account {id}, version {version}, {login}",
            ("id", Profile.UniqueId ?? "-"), ("version", Constants.AppVersion), ("login", TellLogin(isRegistered)));
    }

    /// <summary>A device that the account knows needs no password, but what the player would log in with elsewhere is his address.</summary>
    static string TellLogin(bool isRegistered) => isRegistered && BAASManager.StoredAuthType <= AuthenticationType.Anonymous
        ? Texts.Of($"Social/login_{AuthenticationType.Email}")
        : BAASManager.ReadableAuthenticationType;

    void Show(Icon icon, Rgba color, string standing, string description, string? button, Action? clicked)
    {
        (sign.Image, sign.Tint) = (Icons.Get(icon, 44), color);
        textStanding.Text = Texts.Of("Settings/" + standing);
        textDescription.Text = Texts.Of("Settings/" + description, ("email", RichText.Marked(Email)));
        buttonNext.Owner.Active = button is not null;
        if (button is not null)
            buttonNext.SetTitle(Texts.Of(button));
        next = clicked ?? (static () => { });
    }

    static void Reconnect() => ErrorWindow.Reconnect(RefreshShown, static error => ErrorWindow.ShowWindow(error, null));

    static void OnButtonContact() => EmailSignature.WriteToMakers();

    /// <summary>Whoever cannot open his account any more cannot delete it either, but he may leave it behind.</summary>
    static void OnButtonDeleteAccount()
    {
        if (BAASManager.NeedsNewPassword)
            Ask("Settings/Start anew here", "Settings/This computer forgets the account", "Settings/Start anew here", LeaveAccount);
        else
            Ask("System/Delete Account", "System/deleteAccountConfirmationMessage", "Windows/Delete", DeleteAccount);

        static void Ask(string headline, string consequence, string yes, Action go) => TextWindow.ShowWindow(
            Texts.Of(headline), Texts.Of(consequence),
            [new(Texts.Of("Windows/Abort"), isClose: true), new(Texts.Of(yes), go) { IsFinal = true }], priority: WindowPriority.Alert);
    }

    static void LeaveAccount() => BAASManager.Instance.LeaveAccount(RestartHandler.RestartApplication);

    /// <summary>Nothing is left of the player here, so the game begins as on its first day.</summary>
    static void DeleteAccount()
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.DeleteAccount(static () =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            TextWindow.ShowWindow(
                Texts.Of("System/Delete Account"), Texts.Of("System/postDeleteAccountMessage"), closeCallback: RestartHandler.RestartApplication);
        }, static error =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            ErrorWindow.ShowWindow(error, null);
        });
    }
}
