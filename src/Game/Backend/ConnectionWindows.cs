namespace Quarvel.Corvane.Interface;

/// <summary>The messages about the connection to the server, and the ways to mend it.</summary>
public static class ConnectionWindows
{
    static TextButtonData ToAccount => new(Texts.Of("Windows/Options"), static () => WindowManager.OpenWindow("Settings:Account"));

    extension(RestartHandler)
    {
        /// <summary>For whatever needs a login: without one it asks the player to start over, and its caller stops.</summary>
        public static bool HandleRestartCausedByMissingAuthentication()
        {
            if (!RemoteConfigManager.EnableForceRestartOnMissingAuth || BAASManager.IsAuthenticated)
                return false;
            ErrorWindow.ShowGameNeedsRestartWindow(false);
            return true;
        }
    }

    extension(ErrorWindow)
    {
        /// <summary>This version has no way on, so the game ends with the window.</summary>
        /// <param name="download">Where the new one is to be had, if that is known.</param>
        public static void ShowGameVersionDisabledWindow(string message, string? download) => TextWindow.ShowWindow(
            Texts.Of("System/System Notification"), message,
            download is null ? null : [new(Texts.Of("Windows/Update"), () =>
            {
                if (Host.Current.Platform.OpenAddress(download))
                    Host.Current.Quit();
                else
                    ErrorWindow.ShowGameVersionDisabledWindow($"{message}\n\n{Markup.Escape(download)}", null); // he can type it elsewhere
            })],
            priority: WindowPriority.Alert, closeCallback: Host.Current.Quit).LockBackground();

        public static void ShowConnectionFailedWindow() => ErrorWindow.ShowWindow(Texts.Of("System/Connection failed!"));

        public static void ShowDisconnectedWindow(WindowPriority windowPriority) =>
            TextWindow.ShowWindow(Texts.Of("System/Lost Connection!"), Texts.Of("System/connection_issues_hl"), priority: windowPriority);

        public static void ShowNotRegisteredWithBAASWindow() =>
            ErrorWindow.Alert(
                Texts.Of("System/Not logged in!"), Texts.Of("System/You not logged onto the server"),
                [ErrorWindow.Closing("Close"), ToAccount]);

        /// <summary>A forced restart comes however the player closes the window, but not by a careless tap beside it.</summary>
        public static void ShowGameNeedsRestartWindow(bool forceRestart)
        {
            var window = ErrorWindow.Alert(
                Texts.Of("System/Not logged in!"), Texts.Of("System/warning_gameNeedsRestart"),
                [
                    ErrorWindow.Closing("Close", forceRestart ? RestartHandler.RestartApplication : null),
                    new TextButtonData(Texts.Of("System/Restart"), RestartHandler.RestartApplication),
                ]);
            if (forceRestart)
                window.LockBackground();
        }

        public static void ShowOfflineWindow()
        {
            TextButtonData[] ways =
                BAASManager.IsAvailable ? []
                : BAASManager.NeedsNewPassword ? [ToAccount]
                : BAASManager.HasInternet ? [new TextButtonData(Texts.Of("System/Reconnect"), () => Reconnect(null, ShowError))]
                : string.IsNullOrEmpty(BAASManager.RegisteredBAASId) ? [new TextButtonData(Texts.Of("System/Restart"), RestartHandler.RestartApplication)] : [];
            AlertWithReason(ways);

            static void ShowError(ErrorDetails error) => ErrorWindow.ShowWindow(error, null);

        }

        /// <summary>Lets the player try until it works or he gives up.</summary>
        public static void ShowReconnectWindow(Action? onSuccess, Action? onAbort) =>
            AlertWithReason(
                new TextButtonData(Texts.Of("System/Reconnect"), () => Reconnect(onSuccess, _ => ShowReconnectWindow(onSuccess, onAbort))),
                ErrorWindow.Closing("Abort", onAbort));

        /// <summary>Nobody shall look for a fault in his own line while the server is off.</summary>
        static void AlertWithReason(params TextButtonData[] buttons)
        {
            var (headline, reason) = BAASManager.HasInternet && !BAASManager.LacksNetwork
                ? ("System/Offline", BAASManager.OfflineReason is { } told ? Markup.Escape(told) : Texts.Of("System/Server appears to be offline"))
                : ("System/no internet connection!", Texts.Of("System/connect with internet"));
            ErrorWindow.Alert(Texts.Of(headline), reason, buttons);
        }

        /// <summary>Signs the player in again while he waits.</summary>
        public static void Reconnect(Action? onSuccess, Action<ErrorDetails> onError)
        {
            Host.Current.Secrets.AskAgain();
            ProgressIndicatorWindow.ShowWindowReconnect(null, null);
            BAASManager.Instance.Reconnect(
                () =>
                {
                    ProgressIndicatorWindow.Close(instantly: false);
                    onSuccess?.Invoke();
                },
                error =>
                {
                    ProgressIndicatorWindow.Close(instantly: true);
                    onError(error);
                });
        }
    }
}
