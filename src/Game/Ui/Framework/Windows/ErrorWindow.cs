namespace Quarvel.Corvane.Interface;

/// <summary>The standard messages of failure. They come up at once, over whatever shows.</summary>
public static class ErrorWindow
{
    public static void ShowWindow(string message) => ShowWindow(message, WindowPriority.None, null);
    public static void ShowWindow(string message, Action? OnClose) => ShowWindow(message, WindowPriority.None, OnClose);

    /// <summary>An error is always an alert, whatever priority is asked for.</summary>
    public static void ShowWindow(string message, WindowPriority priority, Action? OnClose) =>
        Alert(Texts.Of("System/Error Message"), message, OnClose is null ? [] : [Closing("Close", OnClose)]);

    public static void ShowWindow(Dictionary<string, List<string>>? dictError, Action? OnClose) =>
        ShowWindow(Markup.Escape(GetRawErrorMessage(dictError)), OnClose);

    /// <summary>What the server said for the player.</summary>
    public static string GetRawErrorMessage(Dictionary<string, List<string>>? dictError) =>
        dictError?.GetValueOrDefault("desc") is [{ Length: > 0 } description, ..] ? description : Texts.Of("System/Unknown Error");

    public static void ShowNotEnoughGoldWindow() =>
        Alert(Texts.Of("System/Error Message"), Texts.Of("You don't have enough gold!"));

    public static void ShowNotEnoughEventCoinsWindow() =>
        Alert(Texts.Of("System/Error Message"), Texts.Of("Windows/You don't have enough event coins!"));

    public static void ShowGenericErrorWindow(Action? onComplete) =>
        Alert(Texts.Of("System/Error Message"), Texts.Of("System/error_generic_desc"), closeCallback: onComplete);

    public static void ShowWaitingForOpponentErrorWindow(Action? onComplete) =>
        Alert(Texts.Of("System/connection_issues_hl"), Texts.Of("System/error_generic_desc"), closeCallback: onComplete).LockBackground();

    public static void ShowKeepDistanceRuleLockedWindow(WindowPriority windowPriority) =>
        TextWindow.ShowWindow(
            Texts.Of("System/System Notification"), Texts.Of("System/keep distance rule is locked by russian fleet setup"), priority: windowPriority);

    public static void ShowAppVersionTooLowWindow(string lowestValidVersion)
    {
        var version = RichText.Marked(lowestValidVersion);
        var reason = Texts.Of("System/opponent's version is too low. should be {version}", ("version", version));
        ShowWindow($"{Texts.Of("System/Incompatible Versions")}\n\n{reason}");
    }

    internal static WindowData Alert(string headline, string description, TextButtonData[]? buttons = null, Action? closeCallback = null) =>
        TextWindow.ShowWindow(
            headline, description, buttons, priority: WindowPriority.Alert, instantShow: true, closeCallback: closeCallback);

    internal static TextButtonData Closing(string key, Action? callback = null) => new(Texts.Of("Windows/" + key), callback, isClose: true);
}
