namespace Quarvel.Corvane.Interface;

/// <summary>
/// The ways by which an e-mail address comes to an account, leads into one, or leaves it. Each tells the player how it ended, and leads him
/// back to what he typed when it failed. Whoever asked hears of a success only.
/// </summary>
public static class EmailAccount
{
    /// <summary>Without a login nothing of all this can be changed; then the player hears what to do first.</summary>
    static bool IsOutOfReach
    {
        get
        {
            if (!BAASManager.IsOfflineMode)
                return RestartHandler.HandleRestartCausedByMissingAuthentication();
            ErrorWindow.ShowOfflineWindow();
            return true;
        }
    }

    /// <summary>Leads into the account of an address. Its data take the place of those on this computer.</summary>
    public static void LogIn(string email, Action? done = null)
    {
        if (BAASManager.NeedsNewPassword || !IsOutOfReach)
            ShowLoginWindow(email, done);
    }

    /// <summary>The same for the address that this device knows already, once its account has a new password.</summary>
    public static void LogInAgain(Action? done = null) => LogIn(BAASManager.GetStoredCredentials()?.GetValueOrDefault("em") as string ?? "", done);

    /// <summary>Adds an address to the open account.</summary>
    /// <param name="trackingLocation">Which screen it is, for analytics.</param>
    public static void Register(Action? done = null, string trackingLocation = "AccountsPage")
    {
        if (!IsOutOfReach)
            ShowRegistrationWindow(done, trackingLocation);
    }

    public static void Deregister(Action? done = null)
    {
        if (IsOutOfReach)
            return;
        var title = Texts.Of("Windows/Deregister Email");
        TextWindow.ShowWindow(
            title, Texts.Of("Windows/descDeregisterEmail"),
            [new(Texts.Of("Windows/Abort"), isClose: true), new(title, () =>
            {
                ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
                SocialManager.Instance.UnlinkEmailAccount(() => End(done), message =>
                {
                    End(done);
                    ErrorWindow.ShowWindow(Markup.Escape(message ?? Texts.Of("System/Unknown Error")));
                });
            })]);
    }

    /// <summary>Sends a mail with which the player sets another password.</summary>
    public static void ShowResetEmailWindow(string email = "") => TextInputWindow.ShowWindow(
        Texts.Of("System/reset password"), Texts.Of("System/enter email"), email, typed =>
        {
            ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
            BAASManager.Instance.ResetEmailPassword(typed, static () =>
            {
                End(null);
                TextWindow.ShowWindow(Texts.Of("System/Action successful"), Texts.Of("System/description_resetPassword"));
            }, static error =>
            {
                End(null);
                ErrorWindow.ShowWindow(error, null);
            });
        }, 0, WindowPriority.None);

    /// <summary>Tells what becomes of the player's winnings. Who has none yet need not fear for them.</summary>
    static string DescribeLogin() =>
        BAASManager.IsRegisteredWithEmail && !BAASManager.NeedsNewPassword ? Texts.Of("Windows/Your present account keeps what it has")
        : Profile.HasWinnings ? Texts.Of("Windows/Log in to your account. Local Data will be overwritten!")
        : "";

    static void ShowLoginWindow(string email, Action? done) => LoginWindow.ShowWindow(
        Texts.Of(BAASManager.IsRegisteredWithEmail ? "Settings/Use another account" : "Windows/Login"),
        DescribeLogin(), (typed, password) =>
        {
            ProgressIndicatorWindow.ShowWindow(Texts.Of("System/logging in ..."), null, null);
            BAASManager.Instance.LoginWithEmail(typed, password, _ =>
            {
                WindowManager.KillAllWindows();
                done?.Invoke();
                var name = RichText.Marked(BAASManager.AccountName is { Length: > 0 } known ? known : typed);
                TextWindow.ShowWindow(Texts.Of("System/Login Success"), Texts.Of("System/You successfully logged in as {name}", ("name", name)));
            }, error => Explain(
                error, () => ShowLoginWindow(typed, done),
                BackendErrors.ReasonOf(error) == Reason.WrongPassword ? new(Texts.Of("System/reset password"), () => ShowResetEmailWindow(typed)) : null));
        }, email);

    static void ShowRegistrationWindow(Action? done, string trackingLocation)
    {
        var hasAccount = BAASManager.HasAccount;
        var (headline, description) = hasAccount
            ? ("Register with e-mail", "Register with e-mail for cross-platform advantages")
            : ("Create Account", "Create an account for multiplayer fun!");
        RegistrationWindow.ShowWindow(Texts.Of("Windows/" + headline), Texts.Of("Windows/" + description), (email, password) =>
        {
            ProgressIndicatorWindow.ShowWindow(Texts.Of("System/registering ..."), null, null);
            BAASManager.Instance.LinkEmailAccount(email, password, () =>
            {
                End(done);
                Tracker.Instance.OnAccountAttachedManually("Email", trackingLocation);
                TextWindow.ShowWindow(Texts.Of("System/Registration Success"), Texts.Of("System/You succesfully registered your account!"));
            }, error => Explain(
                error, () =>
                {
                    // Nobody without an account can do better at a second try; what he typed waits for the next one.
                    if (hasAccount)
                        ShowRegistrationWindow(done, trackingLocation);
                },
                BackendErrors.ReasonOf(error) == Reason.IdentityOfAnotherProfile ? new(Texts.Of("Windows/Login"), () => ShowLoginWindow(email, done)) : null));
        });
    }

    /// <summary>Says why it has failed. From there the player goes on where he was, or by the way that leads further.</summary>
    static void Explain(Dictionary<string, List<string>> error, Action goBack, TextButtonData? way)
    {
        End(null);
        ErrorWindow.Alert(
            Texts.Of("System/Error Message"), Markup.Escape(ErrorWindow.GetRawErrorMessage(error)),
            way is null ? [ErrorWindow.Closing("Close", goBack)] : [ErrorWindow.Closing("Back", goBack), way]);
    }

    static void End(Action? done)
    {
        ProgressIndicatorWindow.Close(instantly: true);
        done?.Invoke();
    }
}
