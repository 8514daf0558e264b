using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>With what the player can sign in, from any device.</summary>
public sealed partial class CloudBackendManager
{
    const string EndingKey = "endingAccount";
    const int ShortestPassword = 6;
    const int LongestPassword = 100;

    public static bool IsValidEmail(string? email) => EmailValidation.IsEmail(email);
    public static bool IsValidPassword(string? password) => password is { Length: >= ShortestPassword and <= LongestPassword };

    /// <summary>Asks the player whether he wants to leave his account for the one that belongs to this login.</summary>
    public static void ShowSwitchProfileWindow(string localizedAuthentication, Action OnAccept, Action OnAbbort) => TextWindow.ShowWindow(
        Texts.Of("System/Attention!"), Texts.Of("Social/switch profile for {auth}", ("auth", localizedAuthentication)),
        [new TextButtonData(Texts.Of("Windows/Cancel"), OnAbbort, isClose: true), new TextButtonData(Texts.Of("Windows/Change Account"), OnAccept)],
        priority: WindowPriority.Alert);

    public override void LoginWithEmail(string email, string password, Action<string> onSuccess, Action<ErrorDetails> onError)
    {
        if (AreValid(email, password, onError))
            Authentication.LoginWithEmail(email, password, () => onSuccess(""), onError);
    }

    public override void LinkEmailAccount(string email, string password, Action onSuccess, Action<ErrorDetails> onError)
    {
        if (AreValid(email, password, onError))
            Authentication.AttachEmail(email, password, onSuccess, onError);
    }

    public override void UnlinkEmailAccount(Action onSuccess, Action<ErrorDetails> onError)
    {
        if (HasStoredCredentials)
            Unlink(IdentityKind.Email, onSuccess, onError);
        else
            onError(BackendErrors.Localized("No local credentials found!"));
    }

    public override void LinkSocialGamingNetwork(Action onSuccess, Action<ErrorDetails> onError) =>
        Link(SGNManager.Instance.Identity, onSuccess, onError);

    public override void UnlinkSocialGamingNetwork(Action onSuccess, Action<ErrorDetails> onError) =>
        Unlink(SGNManager.Instance.Identity, onSuccess, onError);

    public override void LinkApple(Action onSuccess, Action<ErrorDetails> onError) => Link(IdentityKind.Apple, onSuccess, onError);
    public override void UnlinkApple(Action onSuccess, Action<ErrorDetails> onError) => Unlink(IdentityKind.Apple, onSuccess, onError);
    public override void LinkFacebook(Action onSuccess, Action<ErrorDetails> onError) => Link(IdentityKind.Facebook, onSuccess, onError);
    public override void UnlinkFacebook(Action onSuccess, Action<ErrorDetails> onError) => Unlink(IdentityKind.Facebook, onSuccess, onError);

    public override void ResetEmailPassword(string email, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new ResetPassword(email, Localization.Current.LanguageCode), () =>
        {
            Tracker.Instance.OnResetPasswordEmailSent();
            onSuccess();
        }, onError);

    /// <summary>
    /// Ends the account for good, and leaves nothing of it on this device: neither on the disk nor in memory, from where the next save would
    /// bring it into another account. When the answer gets lost, the next login finds out.
    /// </summary>
    public override void DeleteAccount(Action onSuccess, Action<ErrorDetails> onError)
    {
        PlayerPrefsWrapper.SetString(EndingKey, Account.BaasId ?? "");
        PlayerPrefsWrapper.Save();
        line.Call(new DeleteAccount(), answer => Take(answer, static told => told, _ => LeaveAccount(onSuccess), error =>
        {
            if (answer.Reason != Reason.NoAnswer)
                PlayerPrefsWrapper.DeleteKey(EndingKey);
            onError(error);
        }));
    }

    /// <summary>Forgets the account on this device alone. Whoever knows its password still finds it.</summary>
    public override void LeaveAccount(Action onDone)
    {
        line.SignOut();
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            ForgetAccount();
            Localization.KeepThrough(PlayerPrefsWrapper.DeleteAll);
            Kept.ForgetPlayer();
            PlayerPrefsWrapper.Save();
        });
        onDone();
    }

    void Link(IdentityKind kind, Action onSuccess, Action<ErrorDetails> onError) =>
        Authentication.Link(Authentication.Rows[kind], onSuccess, onError);

    void Unlink(IdentityKind kind, Action onSuccess, Action<ErrorDetails> onError) =>
        Authentication.Detach(Authentication.Rows[kind], onSuccess, onError);

    /// <summary>Settles what was under way when the game ended, now that the server has told whose account this is.</summary>
    void FinishChanges()
    {
        SettleCredentials(Account.Email);
        if (!PlayerPrefsWrapper.HasKey(EndingKey))
            return;
        if (PlayerPrefsWrapper.GetString(EndingKey) != Account.BaasId)
            RegisteredBAASId = null; // the data of the ended account are nobody's, and must not go up into this one
        PlayerPrefsWrapper.DeleteKey(EndingKey);
    }

    /// <summary>The account has ended. What this device holds of it is forgotten when the data of the next one come.</summary>
    internal void BeginAnew(Action signIn)
    {
        if (PlayerPrefsWrapper.GetString(EndingKey) == RememberedProfileId)
            Forget(); // he has ended it here, and the answer got lost
        else
            Run(Tell("Your account has ended", Forget));

        void Forget()
        {
            ForgetAccount();
            signIn();
        }
    }

    /// <summary>The address that led this device to its account was taken away elsewhere, and it has begun another one.</summary>
    internal void TellOfLostAddress(Action goOn) => Run(Tell("Your e-mail address was removed", goOn));

    /// <summary>The server stands on an older copy, and he has another account with the same address.</summary>
    internal void TellOfLostAccount(Action goOn) => Run(Tell("This server has lost your account", goOn));

    /// <summary>Says why the player is in another account, as soon as that disturbs nobody.</summary>
    IEnumerator<Wait> Tell(string reason, Action goOn)
    {
        limit?.Stop();
        yield return Wait.Until(Kept.MayChange);
        ErrorWindow.Alert(Texts.Of("System/System Notification"), Texts.Of("System/" + reason), [ErrorWindow.Closing("Close", goOn)]);
    }

    static bool AreValid(string email, string password, Action<ErrorDetails> onError)
    {
        var fault = !IsValidEmail(email) ? "Email address is not valid."
            : !IsValidPassword(password) ? "Password must be between 6 and 100 characters." : null;
        if (fault is not null)
            onError(BackendErrors.Localized(fault));
        return fault is null;
    }
}
