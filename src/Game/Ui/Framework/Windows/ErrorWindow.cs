namespace Quarvel.Corvane.Interface;

/// <summary>The standard messages of failure. They come up at once, over whatever shows.</summary>
public static partial class ErrorWindow
{
    const string System = "System";
    const string Windows = "Windows";

    public static void ShowWindow(string message) => ShowWindow(message, WindowPriority.None, null);
    public static void ShowWindow(string message, Action? OnClose) => ShowWindow(message, WindowPriority.None, OnClose);

    /// <summary>An error is always an alert, whatever priority is asked for.</summary>
    public static void ShowWindow(string message, WindowPriority priority, Action? OnClose) =>
        Alert(Text("Error Message"), message, OnClose is null ? [] : [Closing("Close", OnClose)]);

    public static void ShowWindow(Dictionary<string, List<string>>? dictError, Action? OnClose) =>
        ShowWindow(Markup.Escape(GetRawErrorMessage(dictError)), OnClose);

    /// <summary>What the server said for the player.</summary>
    public static string GetRawErrorMessage(Dictionary<string, List<string>>? dictError) =>
        dictError?.GetValueOrDefault("desc") is [{ Length: > 0 } description, ..] ? description : Text("Unknown Error");

    public static void ShowNotEnoughGoldWindow() =>
        Alert(Text("Error Message"), QVHelper.GetLocalizedString("You don't have enough gold!", null));

    public static void ShowNotEnoughEventCoinsWindow() => Alert(Text("Error Message"), Text("You don't have enough event coins!", Windows));

    public static void ShowGenericErrorWindow(Action? onComplete) =>
        Alert(Text("Error Message"), Text("error_generic_desc"), closeCallback: onComplete);

    public static void ShowWaitingForOpponentErrorWindow(Action? onComplete) =>
        Alert(Text("connection_issues_hl"), Text("error_generic_desc"), closeCallback: onComplete).LockBackground();

    public static void ShowKeepDistanceRuleLockedWindow(WindowPriority windowPriority) =>
        TextWindow.ShowWindow(Text("System Notification"), Text("keep distance rule is locked by russian fleet setup"), priority: windowPriority);

    public static void ShowGameVersionDisabledWindow(string message) =>
        TextWindow.ShowWindow(Text("System Notification"), message, priority: WindowPriority.Alert).LockBackground();

    public static void ShowAppVersionTooLowWindow(string lowestValidVersion)
    {
        var version = new Dictionary<string, string?> { ["{version}"] = ColorPalette.SecondColorTagged(lowestValidVersion) };
        ShowWindow($"{Text("Incompatible Versions")}\n\n{QVHelper.GetLocalizedString("opponent's version is too low. should be {version}", version, System)}");
    }

    static WindowData Alert(string headline, string description, TextButtonData[]? buttons = null, Action? closeCallback = null) =>
        TextWindow.ShowWindow(
            headline, description, buttons, priority: WindowPriority.Alert, instantShow: true, closeCallback: closeCallback);

    static TextButtonData Closing(string key, Action? callback = null) => new(Text(key, Windows), callback, isClose: true);
    static string Text(string key, string table = System) => QVHelper.GetLocalizedString(key, table);
}
