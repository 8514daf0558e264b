namespace Quarvel.Corvane.Interface;

public static partial class ErrorWindow
{
    public static void ShowConnectionFailedWindow() => ShowWindow(Text("Connection failed!"));

    public static void ShowDisconnectedWindow(WindowPriority windowPriority) =>
        TextWindow.ShowWindow(Text("Lost Connection!"), Text("connection_issues_hl"), priority: windowPriority);

    public static void ShowNotRegisteredWithBAASWindow() =>
        Alert(
            Text("Not logged in!"), Text("You not logged onto the server"),
            [Closing("Close"), new TextButtonData(Text("Options", Windows), StartInterfaceManager.OpenSettings)]);

    /// <summary>A forced restart comes however the player closes the window, but not by a careless tap beside it.</summary>
    public static void ShowGameNeedsRestartWindow(bool forceRestart)
    {
        var window = Alert(
            Text("Not logged in!"), Text("warning_gameNeedsRestart"),
            [Closing("Close", forceRestart ? RestartHandler.RestartApplication : null), new TextButtonData(Text("Restart"), RestartHandler.RestartApplication)]);
        if (forceRestart)
            window.LockBackground();
    }

    public static void ShowOfflineWindow()
    {
        if (BAASManager.HasInternet)
        {
            var reason = BAASManager.OfflineReason is { } told ? Markup.Escape(told) : Text("Server appears to be offline");
            Alert(Text("Offline"), reason, BAASManager.IsConnected ? [] : [new TextButtonData(Text("Reconnect"), () => Reconnect(null, ShowError))]);
            return;
        }
        var hasAccount = !string.IsNullOrEmpty(BAASManager.RegisteredBAASId);
        Alert(Text("no internet connection!"), Text("connect with internet"), hasAccount ? [] : [new TextButtonData(Text("Restart"), Restart)]);

        static void ShowError(Dictionary<string, List<string>> error) => ShowWindow(error, null);

        static void Restart()
        {
            AdsManager.DontShowNextInterstitial();
            RestartHandler.RestartApplication();
        }
    }

    /// <summary>Lets the player try until it works or he gives up.</summary>
    public static void ShowReconnectWindow(Action? onSuccess, Action? onAbort) =>
        Alert(
            Text("no internet connection!"), Text("connect with internet"),
            [new TextButtonData(Text("Reconnect"), () => Reconnect(onSuccess, _ => ShowReconnectWindow(onSuccess, onAbort))), Closing("Abort", onAbort)]);

    static void Reconnect(Action? onSuccess, Action<Dictionary<string, List<string>>> onError)
    {
        ProgressIndicatorWindow.ShowWindowReconnect(null, null);
        BAASManager.Reconnect(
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
